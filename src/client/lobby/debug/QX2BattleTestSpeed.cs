namespace Game;

/// <summary>A developer's button that switches a battle between normal and double speed.</summary>
public sealed class QX2BattleTestSpeed : Component
{
    [Authored] public Text label = null!;

    private int speedUp;

    protected override void OnStart() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    private void OnClick()
    {
        speedUp = (speedUp + 1) % 2;
        KestTimeScaleManager.gameTimeScale = speedUp + 1;
        label.text = string.Create(Numbers.culture, $"测试\nx {KestTimeScaleManager.gameTimeScale:f1}");
    }
}
