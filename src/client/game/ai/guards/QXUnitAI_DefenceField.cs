namespace Game;

/// <summary>Carries a field over its lane to the enemy's base, where it lasts for a while; it ends with its shield.</summary>
public sealed class QXUnitAI_DefenceField : QXUnitAI
{
    private SceneObject? defenceFieldSprite;
    private float timer = 3;

    /// <summary>The guard has reached the enemy's base or turret.</summary>
    public bool arrive { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        defenceFieldSprite = sceneObject.Find("DefenceFieldSprite");
    }

    public void InitDefenceField(float lifeTimeAfterArrive)
    {
        arrive = false;
        timer = lifeTimeAfterArrive;
        Show(true);
    }

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (isOtherUnit) return true;
        if (unit.shield != null && !unit.shield.IsWork())
        {
            unit.curHp = 0;
            Show(false);
        }
        else if (arrive)
        {
            Halt();
            timer -= Time.step;
            if (timer < 0) unit.curHp = 0;
        }
        else if (SearchLane() is { } target)
        {
            arrive = target == enemyBase || target == enemyTurret;
            Halt();
        }
        else
        {
            Advance();
        }
        return true;
    }

    private void Show(bool show)
    {
        if (defenceFieldSprite != null) defenceFieldSprite.SetActive(show);
    }
}
