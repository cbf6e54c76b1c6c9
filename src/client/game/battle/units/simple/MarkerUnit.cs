/*
 * Gives a unit that only marks something the least state that others may ask for: Init names it,
 * gives it an empty part and then makes it valid, while power supply and score stay 0 and the
 * setters and recalculations do nothing.
 */
namespace Game;

/// <summary>A unit without model, values or behaviour that stands for something in the battle.</summary>
public abstract class MarkerUnit : Unit
{
    public Part part = null!;

    public override int powerSupply
    {
        get => 0;
        set { }
    }

    /// <summary>
    /// Code that handles units in general must expect null here.
    /// </summary>
    public override Model? model => null;
    public override int score => 0;

    public void Init(PlayerData playerNone, string nameIn)
    {
        player = playerNone;
        unitClass = UnitClass.Empty;
        unitName = nameIn;
        level = 1;
        star = 0;
        sceneObject.name = nameIn;
        part = sceneObject.GetOrAdd<Part>();
        part.InitEmpty();
        state = UnitState.Valid;
    }

    public override void Recalc() { }
    public override void SetLevel(int level, int star, bool recalc) { }
    public override void SetUseAttackDistance2(bool useAttackDistance2, bool recalc) { }
}
