/*
 * Holds independent cooldowns in a list whose index is the slot number; Set and SetAuto create
 * missing slots, and OnUpdate passes time to them all.
 */
namespace Game;

/// <summary>Cooldowns side by side, each in its numbered slot.</summary>
public class KestCooldownMulti
{
    private readonly List<KestCooldown> slots = [];

    public void Set(int slot, float cd, Action? action) => Slot(slot).Set(cd, action);

    public void SetAuto(int slot, bool autoAction) => Slot(slot).SetAuto(autoAction);

    public void OnUpdate(float deltaTime)
    {
        // An action may add slots.
        for (var slot = 0; slot < slots.Count; slot++) slots[slot].Update(deltaTime);
    }

    /// <summary>
    /// Needs a slot made before by Set or SetAuto; another index throws.
    /// </summary>
    public void Do(int slot) => slots[slot].Do();
    public void Do(int slot, Action? action) => slots[slot].Do(action);

    private KestCooldown Slot(int slot)
    {
        while (slots.Count <= slot) slots.Add(new(0));
        return slots[slot];
    }
}
