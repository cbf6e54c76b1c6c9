/*
 * Applies changes directly to QXWorldData and to the objects passed in, with no request or
 * callback for the caller to wait for.
 */
namespace Game;

/// <content>Stand-in: operations that only change the mirror.</content>
public static partial class DataAPI
{
    public static void UserState_DialogAdd(string name) => QXWorldData.userState.dialog.Add(name);
    public static void UserState_TutorialAdd(string name) => QXWorldData.userState.tutorial.Add(name);
    public static void Parts_UserFlagSet(DataPart part, string userFlag) => part.userFlag = userFlag;
    public static void CustomUnits_Remove(List<DataCustomUnit> units) => QXWorldData.customUnits.Remove_LocalOnly(units);
    /// <summary>
    /// Resets the array in place, so its length stays and every entry becomes the default value.
    /// </summary>
    public static void CustomUnits_ResetSPAdd(DataCustomUnit unit, AmountChange? amount) => Array.Clear(unit.spAdds);
    public static void CustomUnits_PushSub(List<DataCustomUnit> units) => units.ForEach(unit => unit.ClearSubDirty());
}
