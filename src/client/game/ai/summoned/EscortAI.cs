namespace Game;

/// <summary>Base of escorts: they fade in beside their summoner, next to invulnerable meanwhile, and can keep their place there.</summary>
public abstract class EscortAI : QXUnitAI_Summoned
{
    private const int fadeDefence = 999999;
    private const float fadeTime = 0.5f;

    /// <summary>How far before or behind its place it still counts as being there.</summary>
    private const float slack = 100;

    /// <summary>The escort's place in the formation, seen from its summoner.</summary>
    private Vector3 initOffset;
    private float fadeTimer;

    /// <summary>Otherwise it advances like any ship.</summary>
    protected abstract bool keepsFormation { get; }

    protected override void OnInit()
    {
        initOffset = summonerUnit != null ? unit.position - summonerUnit.position : default;
        EndFade();
        unit.defenceBuffAdd += fadeDefence;
        fadeTimer = fadeTime;
        ShowAlpha(0);
    }

    protected override void OnStep()
    {
        if (fadeTimer > Time.step) FadeIn();
        else EndFade();
        base.OnStep();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        EndFade();
    }

    private void FadeIn()
    {
        fadeTimer -= Time.step;
        ShowAlpha(1 - fadeTimer / fadeTime);
    }

    private void EndFade()
    {
        if (fadeTimer <= 0) return;
        fadeTimer = 0;
        unit.defenceBuffAdd -= fadeDefence;
        ShowAlpha(1);
    }

    private void ShowAlpha(float alpha)
    {
        if (sceneObject.Get<SpriteRenderer>() is { } sprite) sprite.color = sprite.color.WithAlpha(alpha);
    }

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (!keepsFormation) return base.CmdUpdate_QXMove(cmd, firstIn);
        var line = _summoner!.unit.position.y + initOffset.y;
        var isAhead = IsFrontOf(line, slack);
        var isInPlace = !isAhead && !IsBackOf(line, -slack);
        unit.engine.moveSpeedBuffAdd = isInPlace ? _summoner.unit.engine.moveSpeed - unit.engine.moveSpeed : 0;
        if (isAhead) return WaitForSummoner();
        Advance();
        unit.Fire(FireControl.Release);
        return true;
    }

    private bool WaitForSummoner()
    {
        var target = SearchLane();
        if (target != null) unit.targetLocked = target;
        StandAndFire(target != null);
        if (target == null) unit.FaceTo(new Vector3(0, forward));
        return true;
    }
}
