/*
 * Fills a scene with objects whose own work is next to nothing, one counter each, so that the time
 * of a frame goes to the engine's stepping, waiting and tweening.
 */
namespace Bench;

/// <summary>What the engine itself costs while a full scene runs.</summary>
public sealed class Objects : SteadyScene
{
    public override string name => "objects";
    protected override double? aim => 1;
    protected override string what => "2000 objects with steps, 500 waiting routines, 200 tweens";

    protected override void SetUp()
    {
        for (var i = 0; i < 2000; i++)
        {
            var stepper = new SceneObject("x").Add<Stepper>();
            // Every fourth object waits, 2000 / 4 = 500, and every tenth is tweened, 2000 / 10 =
            // 200. The tweens last from 0.5 to 6.5 seconds, so they don't all turn at once.
            if (i % 4 == 0) stepper.StartRoutine(stepper.Wait(i));
            if (i % 10 == 0) Tweens.MoveLocalX(stepper.sceneObject, 100, 0.5f + i % 7).Loops(-1, Loop.ThereAndBack);
        }
    }

    private sealed class Stepper : Component
    {
        private int steps;

        protected override void OnStep() => steps++;

        /// <summary>
        /// Only multiples of 4 come here, so half of the routines, the multiples of 8, resume in
        /// each frame, and the others wait between 0.1 and 4.1 seconds.
        /// </summary>
        internal IEnumerator<Wait> Wait(int i)
        {
            while (true) yield return i % 8 == 0 ? Orrery.Wait.frame : Orrery.Wait.Seconds(0.1f + i % 5);
        }
    }
}
