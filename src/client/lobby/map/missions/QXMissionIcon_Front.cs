namespace Game;

/// <summary>Is there until the mission that it is named after has been passed.</summary>
public sealed class QXMissionIcon_Front : Component
{
    protected override void OnStart()
    {
        if (QXWorldData.missionPass.IsPassNormal(int.Parse(name, Numbers.culture))) sceneObject.SetActive(false);
    }
}
