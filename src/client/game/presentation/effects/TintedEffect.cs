namespace Game;

/// <summary>Base of effects whose parts take the colour that they are shown in.</summary>
public abstract class TintedEffect : Effect
{
    private List<ISetColor> _setColors = [];

    protected override void OnCreate() => _setColors = sceneObject.GetAllInChildren<ISetColor>();

    public override void Init(Color color, Model? model)
    {
        (mainColor, this.model) = (color, model);
        // No colour is given as a clear one.
        Tint(color.a > 0 ? color : Color.white);
    }

    protected virtual void Tint(Color color)
    {
        foreach (var part in _setColors) part.SetColor(color);
    }
}
