namespace Game;

/// <summary>Each firing is a salvo from all fire points at times that are drawn.</summary>
public class NormalShooterSalvoRandom : NormalShooterSalvoUniform
{
    protected override bool FireImp()
    {
        PlanAtRandom(shootDuration);
        return true;
    }
}
