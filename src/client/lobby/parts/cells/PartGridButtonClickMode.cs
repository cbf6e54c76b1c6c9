namespace Game;

/// <summary>What a click on the cell of a part does.</summary>
public enum PartGridButtonClickMode
{
    None, CallbackFunc, MultiSelect, Select,
}
