namespace Game;

/// <summary>Each firing is a salvo from all fire points in an order that is drawn.</summary>
public class NormalShooterSalvoDisorder : NormalShooterSalvoUniform
{
    private int[] order = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        order = [.. Enumerable.Range(0, _firePoints.Count)];
    }

    protected override bool FireImp()
    {
        PlanEvenly(shootDuration, order);
        return true;
    }
}
