using System.Xml;

namespace Game;

/// <summary>Whose turn it is among the fire points of a weapon: from the first to the last and back.</summary>
internal sealed class FirePointCursor
{
    /// <summary>Without it every shot leaves the first one.</summary>
    private bool firePointPingPong = true;
    private int _curDir = 1;

    internal int index { get; private set; }

    internal void Load(XmlElement? info) => firePointPingPong = KestXmlUtils.ReadAttrBool(info, "firePointPingPong", firePointPingPong);

    internal void Reset()
    {
        index = 0;
        _curDir = 1;
    }

    internal void MoveOn(int count)
    {
        if (count < 2 || !firePointPingPong) return;
        index += _curDir;
        if (index < 1 || index >= count - 1) _curDir = -_curDir;
    }
}
