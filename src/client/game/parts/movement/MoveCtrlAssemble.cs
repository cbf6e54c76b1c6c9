/*
 * Turns the hull towards its destination and moves it along its own heading, so it sails a curve
 * instead of a straight line. With moveWhenTurn off it waits until it faces its way.
 */
namespace Game;

/// <summary>Drives where it is heading while it turns, as large ships do.</summary>
public sealed class MoveCtrlAssemble(bool moveWhenTurn) : MainFrame.MoveCtrl
{
    public readonly bool moveWhenTurn = moveWhenTurn;

    public override void OnUpdate(MainFrame hull)
    {
        hull.Rest();
        if (HasWay(hull, out var way))
        {
            var isFacing = hull.RotateToDir(way);
            if (moveWhenTurn || isFacing)
            {
                Sail(hull, isFacing);
                return;
            }
        }
        else if (hull.moveToDestPos.z <= 0)
        {
            FaceOrHandOverTarget(hull);
        }
        IdleFlame(hull);
    }

    private static void Sail(MainFrame hull, bool isFacing)
    {
        var unit = hull.m_myUnit!;
        var speed = hull.engine.moveSpeedBuffed;
        // Half speed during a turn, but at least moveSpeedMin: a speed of 100 gives 50 with a
        // minimum of 30, and 60 with one of 60.
        var step = isFacing ? speed : MathF.Max(speed * 0.5f, hull.engine.moveSpeedMin);
        unit.sceneObject.position += unit.up * (step * Time.step);
        hull.flameCtrl.Start(FlameCtrl.MAIN);
        hull.velocity = unit.up * speed;
        hull.speed = speed;
        hull.inMoving = true;
    }
}
