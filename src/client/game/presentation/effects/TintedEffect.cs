namespace Game;

/// <summary>Base of effects whose parts take the colour that they are shown in.</summary>
public abstract class TintedEffect : Effect
{
    protected List<ISetColor> _setColors = [];

    protected override void OnCreate() => _setColors = sceneObject.GetAllInChildren<ISetColor>();

    public override void Init(Color color, Model? model)
    {
        mainColor = color;
        this.model = model;
        // A clear colour stands for none, and would turn everything black.
        Tint(color.a > 0 ? color : Color.white);
    }

    protected virtual void Tint(Color color)
    {
        foreach (var part in _setColors) part.SetColor(color);
    }
}
