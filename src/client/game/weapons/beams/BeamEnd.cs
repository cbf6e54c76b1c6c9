namespace Game;

/// <summary>The glow at an end of a beam; at low display levels there is none.</summary>
internal sealed class BeamEnd
{
    private readonly HitImpulseEffect? glow;

    internal BeamEnd(Model model, int faction, Color color, BeamPicture picture)
    {
        if (DisplayEffectDetailOption.hitEffectCreateLevel < 1) return;
        var name = model.infoModel!.param.GetStr("hitEffect")!;
        var style = Common.factions[faction].style;
        var effect = EffectManager.CreateEffect("Hit", name, style, Const.FAR_AWAY, null, color, model.sceneObject);
        if (effect != null) glow = (HitImpulseEffect)effect.SortOrder(picture.renderer, 1);
    }

    /// <summary>The seconds in which it comes, goes and, where it can, pulses.</summary>
    internal void SetTime(float on, float off, float loop = 0)
    {
        if (glow.Living() is HitLance2Effect pulsing && loop > 0) pulsing.SetTime(on, off, loop);
        else glow.Living()?.SetTime(on, off);
    }

    internal void MoveTo(Vector2 place)
    {
        if (glow != null) glow.sceneObject.position = place;
    }

    internal void Play() => glow.Living()?.Play("");
    internal void Stop() => glow.Living()?.Stop();
    internal void Delete() => glow.Living()?.Delete();
}
