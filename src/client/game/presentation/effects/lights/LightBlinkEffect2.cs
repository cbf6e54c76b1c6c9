namespace Game;

/// <summary>A light whose core has the full colour of its side.</summary>
public class LightBlinkEffect2 : LightEffect
{
    protected override float whiteness => 0;
}
