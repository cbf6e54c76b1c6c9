namespace Game;

/// <summary>Flies its object round and round on an ellipse, with its bow ahead.</summary>
public sealed class Patrol : Component
{
    [Authored] public Vector2 radius { get; set; } = new(300, 150);

    /// <summary>How long one round takes.</summary>
    [Authored] public float seconds { get; set; } = 12;

    /// <summary>Where it begins, as a part of the round.</summary>
    [Authored] public float begin { get; set; }

    protected override void OnStep()
    {
        begin += Time.step / seconds;
        var (sin, cos) = MathF.SinCos(begin * MathF.Tau);
        sceneObject.localPosition = new Vector3(cos * radius.x, sin * radius.y, sceneObject.localPosition.z);
        sceneObject.up = new Vector3(-sin * radius.x, cos * radius.y);
    }
}
