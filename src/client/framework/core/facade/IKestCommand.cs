namespace KestFramework;

/// <summary>Carries out messages of one name; each message gets a new command.</summary>
public interface IKestCommand
{
    void Execute(IKestMessage message);
}
