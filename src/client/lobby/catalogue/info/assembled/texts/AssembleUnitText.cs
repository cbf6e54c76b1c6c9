namespace Game;

/// <summary>A text about a unit that is built from parts.</summary>
public abstract class AssembleUnitText : InfoText
{
    public void MC_Show(AssembleUnit unit) => text.text = TextOf(unit);

    protected abstract string TextOf(AssembleUnit unit);
}
