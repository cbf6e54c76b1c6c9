/*
 * Animates child objects picked by name prefix, which slide between their own places and a shared
 * middle point within a second. The constructor records each child's local position as its place,
 * so it must run while the parts are still unfolded.
 */
namespace Game;

/// <content>The parts that fold in and out.</content>
public partial class QXUnitAI_Fortress
{
    /// <summary>The wings or the cannons: children that come out of the middle and go back into it.</summary>
    private sealed class Limbs
    {
        private const float seconds = 1;

        private static readonly Vector3 middle = new(0, 0, 0.01f);

        private readonly List<(SceneObject limb, Vector3 place)> all = [];

        internal Limbs(SceneObject on, string name)
        {
            foreach (var child in on.children)
                if (child.name.StartsWith(name, StringComparison.Ordinal)) all.Add((child, child.localPosition));
        }

        internal void Show(bool show)
        {
            foreach (var (limb, _) in all) limb.SetActive(show);
        }

        internal void Unfold()
        {
            Show(true);
            foreach (var (limb, place) in all)
            {
                limb.localPosition = middle;
                Tweens.MoveLocal(limb, place, seconds);
            }
        }

        internal void Fold()
        {
            // Leaves the limbs active at the middle; hiding them takes a separate Show(false).
            foreach (var (limb, _) in all) Tweens.MoveLocal(limb, middle, seconds);
        }

        internal void PutBack()
        {
            foreach (var (limb, place) in all)
            {
                // A tween still running would move the limb away again after it is put back.
                Tweens.Kill(limb);
                limb.localPosition = place;
            }
        }
    }
}
