namespace Game;

/// <summary>Brings every ship to one speed, even while it fights.</summary>
public class BuffQXBattleSimpleSpeedUpOurs : SpeedUpBuff
{
    protected override float fadeTime => 3;
    protected override float fullBonus => 600;
    protected override bool endsInFight => false;
    protected override bool actsBeforeStart => false;

    protected override void OnInit()
    {
        base.OnInit();
        duration = 9999;
    }
}
