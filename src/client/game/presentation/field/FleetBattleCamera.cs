namespace Game;

/// <summary>Holds all ships of a battle between two fleets in the picture, as near as they let it.</summary>
public sealed class FleetBattleCamera : Component
{
    private const float glideTime = 0.7f;

    /// <summary>Half the height that is seen at least.</summary>
    private const float nearest = 1200;

    /// <summary>Between the middle of a ship and the edge of the picture.</summary>
    private const float margin = 450;

    /// <summary>The part of the height that the names of the fleets leave free.</summary>
    private const float freePart = 0.88f;

    /// <summary>Half the size of what may be seen.</summary>
    [Authored] public Vector2 field;

    private Camera lens = null!;
    private BattleCamera mover = null!;

    /// <summary>The middle of the picture, and as the third number half its height.</summary>
    private Vector3 view;
    private Vector3 speed;

    protected override void OnCreate()
    {
        lens = sceneObject.Get<Camera>()!;
        mover = sceneObject.Get<BattleCamera>()!;
        view = new Vector3(0, 0, lens.halfHeight);
    }

    protected override void OnStep()
    {
        if (Fight() is not { } fight) return;
        view = Glide.To(view, ViewOf(fight.center, fight.size / 2), ref speed, glideTime, Time.step);
        lens.halfHeight = view.z;
        mover.MovePosition(view);
    }

    private static Rect? Fight()
    {
        float left = float.MaxValue, right = float.MinValue, bottom = float.MaxValue, top = float.MinValue;
        foreach (var unit in UnitManager.allUnits)
        {
            if (!FleetBattleController.IsFighting(unit)) continue;
            var (x, y) = (unit.position.x, unit.position.y);
            (left, right) = (MathF.Min(left, x), MathF.Max(right, x));
            (bottom, top) = (MathF.Min(bottom, y), MathF.Max(top, y));
        }
        return left > right ? null : Rect.FromEdges(left, bottom, right, top);
    }

    private Vector3 ViewOf(Vector2 middle, Vector2 reach)
    {
        var needed = MathF.Max((reach.x + margin) / lens.aspect, (reach.y + margin) / freePart);
        var height = Math.Clamp(needed, nearest, field.y);
        return new Vector3(Within(middle.x, field.x - height * lens.aspect), Within(middle.y, field.y - height), height);

        static float Within(float place, float play) => Math.Clamp(place, -Math.Max(play, 0), Math.Max(play, 0));
    }
}
