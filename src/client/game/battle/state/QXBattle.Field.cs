/*
 * Answers questions about bases, lanes and edges from the battle's static state without changing
 * it, taking the field as centred on zero.
 */
namespace Game;

/// <content>Where bases, lanes and the edges of the field are.</content>
public partial class QXBattle
{
    /// <summary>
    /// A negative channel stands for no lane and gives null; other values index the array directly.
    /// </summary>
    public static Unit? GetBase(int playerId, int channel) => channel < 0 ? null : baseUnits[playerId][channel];
    public static Unit? GetBase(int playerId) => GetBase(playerId, midUnitIdx);
    public static Part? GetBasePart(int playerId, int channel) => GetBase(playerId, channel)?.sceneObject.Get<Part>();
    public static Part? GetBasePart(int playerId) => GetBasePart(playerId, midUnitIdx);
    public static SimpleUnitTurret? GetBaseTurret(int playerId, int channel) => channel < 0 ? null : baseTurrets[playerId][channel];

    /// <summary>
    /// Outside a QX battle the answer is 0 and the channel is not looked at.
    /// </summary>
    public static float GetChannelPosX(int channel) => isBattleQX ? channelPosX[channel] : 0;
    public static float GetChannelHalfWidth() => isBattleQX ? channelHalfWidth : 0;

    /// <summary>
    /// With a half width of 100 and add 10, x = 110 is still inside and 111 is out; a negative add
    /// narrows the field.
    /// </summary>
    public static bool IsOutOfBattleField(Vector3 position, float add) =>
        Math.Abs(position.x) > battleFieldHalfX + add || IsOutOfBattleFieldY(position.y, add);

    public static bool IsOutOfBattleFieldY(float y, float add) => Math.Abs(y) > battleFieldHalfY + add;

    public static bool IsOutOfBattleFieldMax(Vector3 position, float add) =>
        Math.Abs(position.x) > battleFieldMaxHalfX + add || IsOutOfBattleFieldYMax(position.y, add);

    public static bool IsOutOfBattleFieldYMax(float y, float add) => Math.Abs(y) > battleFieldMaxHalfY + add;
}
