namespace Game;

/// <summary>Stands in for a buff that couldn't be made.</summary>
public class BuffNone : Buff
{
    public BuffNone() { }
    public BuffNone(string buffName) => this.buffName = buffName;
}
