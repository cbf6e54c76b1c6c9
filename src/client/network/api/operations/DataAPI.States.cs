/*
 * Writes named state values through the states list, which changes them and fills the body. A
 * value can be given as text, as a number, as both, or as a ready PlayerStateValueSet. All the
 * methods treat a false from states in the same way, with Refusal.ErrorRequest.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>The values that the server keeps for the client.</content>
public static partial class DataAPI
{
    public static KestRequest? PlayerStates_SetStrOne(string stateName, string valueStr) =>
        Queue("playerStates.setStrOne", body => states.AS_SetStrOne(stateName, valueStr, body), Refusal.ErrorRequest);

    public static KestRequest? PlayerStates_SetIntOne(string stateName, int valueInt) =>
        Queue("playerStates.setIntOne", body => states.AS_SetIntOne(stateName, valueInt, body), Refusal.ErrorRequest);

    public static KestRequest? PlayerStates_SetValueOne(string stateName, string valueStr, int valueInt) =>
        Queue("playerStates.setValueOne", body => states.AS_SetValueOne(stateName, valueStr, valueInt, body), Refusal.ErrorRequest);

    /// <summary>
    /// The same kind of set can also go to PlayerStates_SetValue, but under another event and
    /// through another method of states.
    /// </summary>
    public static KestRequest? PlayerStates_SetValueOne(PlayerStateValueSet set) =>
        Queue("playerStates.setValueOne", body => states.AS_SetValueOne(set, body), Refusal.ErrorRequest);

    public static KestRequest? PlayerStates_SetValue(PlayerStateValueSet set) =>
        Queue("playerStates.setValue", body => states.AS_SetValue(set, body), Refusal.ErrorRequest);

    /// <summary>
    /// Shares the event "playerStates.setValue" with the single set and puts the whole list into
    /// one request.
    /// </summary>
    public static KestRequest? PlayerStates_SetValue(List<PlayerStateValueSet> setList) =>
        Queue("playerStates.setValue", body => states.AS_SetValue(setList, body), Refusal.ErrorRequest);
}
