namespace Game;

/// <summary>A lance whose picture runs towards its target.</summary>
public class AppointLanceTex : AppointLance
{
    protected override float defaultTextureSpeed => 1;
}
