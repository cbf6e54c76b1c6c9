namespace Game;

/// <summary>Teaches nothing; it only records that its mission was won.</summary>
public sealed class METutorial_Mission8() : TutorialEvent("M8T")
{
    protected override IEnumerator<Wait> Progress()
    {
        yield break;
    }
}
