using System.Xml.Serialization;

namespace Game;

/// <summary>One step of the guide: what it waits for, what it shows, and what ends it.</summary>
public sealed class KestUIGuideInfoItem
{
    /// <summary>The game stands still while the step runs.</summary>
    [XmlAttribute] public bool pause;

    [XmlAttribute] public bool enablePopupWindowTouchToClose;

    /// <summary>Which of the guide's text panels shows the hint.</summary>
    [XmlAttribute] public int panelIdx;

    [XmlElement("Mask")] public KestUIGuideInfoMask? mask;
    [XmlElement("Pointer")] public KestUIGuideInfoPointer? pointer;
    [XmlElement("EnterCondition")] public KestUIGuideInfoCondition enterCondition = new();
    [XmlElement("LeaveCondition")] public KestUIGuideInfoCondition leaveCondition = new();
    [XmlElement("Function")] public List<KestUIGuideInfoFunction> functions = [];

    /// <summary>What is to be tapped or dragged, then where it is to be dropped.</summary>
    [XmlElement("Focus")] public List<KestUIGuideInfoFocus> focus = [];

    [XmlElement("VoicePlay")] public KestUIGuideInfoVoicePlay? voicePlay;
}

/// <summary>The name of a step function with its parameters.</summary>
public sealed class KestUIGuideInfoFunction : KestXmlParam;

/// <summary>The name of the sound that goes with a hint.</summary>
public sealed class KestUIGuideInfoVoicePlay : KestXmlParam;
