/*
 * Queues a set of state values and the new user mail gift, both without a Refusal, so their
 * results are not nullable.
 */
namespace Game;

/// <content>Stand-in: until the operations on states are there.</content>
public static partial class DataAPI
{
    public static KestRequest PlayerStates_SetValue(PlayerStateValueSet set) =>
        Queue("playerStates.setValue", body => QXWorldData.states.AS_SetValue(set, body));

    public static KestRequest NewUserMailGift_Require(DtrlPlayerStateNewMailGift dtrl) =>
        Queue("newUserMailGift.require", DtrlPlayerStateNewMailGift.AS_SetState);
}
