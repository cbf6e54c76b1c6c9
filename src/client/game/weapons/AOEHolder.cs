namespace Game;

/// <summary>Makes its unit release an area attack when it dies.</summary>
public class AOEHolder : Component
{
    public string aoeName = "AOE_Big";

    public void Init(Skill skill) => throw new NotImplementedException();
    public void StartAOE() => throw new NotImplementedException();
}
