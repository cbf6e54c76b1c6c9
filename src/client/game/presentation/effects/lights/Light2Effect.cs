/*
 * Finds the sprites once in OnCreate and passes colour, showing and hiding on to each. Init only
 * sets the colour and doesn't call Show; Reset does, by way of Play.
 */
namespace Game;

/// <summary>Lights made of any sprites that take a colour.</summary>
public class Light2Effect : Effect
{
    private List<SpriteColor> lights = [];

    protected override void OnCreate() => lights = sceneObject.GetAllInChildren<SpriteColor>();

    public override void Init(Color color, Model? model)
    {
        foreach (var light in lights) light.SetColor(color);
    }

    public override void Play(string playKey)
    {
        foreach (var light in lights) light.Show();
    }

    public override void Reset() => Play("");

    public override void Stop()
    {
        foreach (var light in lights) light.Hide();
    }
}
