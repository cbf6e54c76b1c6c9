namespace Game;

/// <summary>The controls of a lane battle.</summary>
public class QX2BattlePlayUI : Component
{
    public void Init(QX2PlayerBuilding building, BaseSkill? baseSkill, int faction) => sceneObject.SetActive(true);
    public void Hide() => sceneObject.SetActive(false);
}
