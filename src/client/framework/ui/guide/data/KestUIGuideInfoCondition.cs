using System.Xml.Serialization;

namespace Game;

/// <summary>What a step of the guide waits for, before it shows or before it ends.</summary>
public sealed class KestUIGuideInfoCondition
{
    public enum ConditionType { AtOnce, InputAction, WaitingTime, GameObjectActive, GameObjectUnactive, Function }

    [XmlAttribute] public ConditionType condition;

    /// <summary>Seconds, the path of an object or the name of a step function, as the condition needs it.</summary>
    [XmlAttribute] public string value = "";

    public bool isInputAction => condition == ConditionType.InputAction;

    internal float seconds => Numbers.ReadFloat(value);
}
