/*
 * Checks the queue of commands in a unit's AI. Greeter registers a handler that notes its calls,
 * the tests push commands and run frames, and PeekCmd shows which command is at the front.
 */
namespace ClientTests;

public class UnitCommandTests
{
    private const int greet = 101;

    private readonly Greeter ai;

    public UnitCommandTests()
    {
        Engine.Restart();
        ai = TestUnit.Make(0).sceneObject.Add<Greeter>();
    }

    /// <summary>Notes each frame of its command and whether it was the first; ends it in the third.</summary>
    private sealed class Greeter : QXUnitAI
    {
        internal readonly List<bool> firsts = [];

        protected override void OnCreate()
        {
            base.OnCreate();
            RegCmd(greet, (_, firstIn) =>
            {
                firsts.Add(firstIn);
                // True keeps the command running and false ends it. The count goes on over all
                // commands, so it ends at the third call, the sixth and so on.
                return firsts.Count % 3 != 0;
            });
        }
    }

    private static void Run(int frames)
    {
        for (var i = 0; i < frames; i++) Engine.Frame(0.1f);
    }

    [Fact]
    public void CommandsRunOneAfterTheOther()
    {
        ai.PushCmd(greet, 0);
        // The second number is a time limit, and 0 sets none. After 0.2 seconds, two frames, this
        // command gives way to Stop, although its handler would have gone on.
        ai.PushCmd(greet, 0.2f);
        ai.PushCmd(QXUnitAI.Stop, 0);
        Run(3);
        Assert.Equal([true, false, false], ai.firsts);
        Run(2);
        Assert.Equal([true, false], ai.firsts[3..]);
        Assert.Equal(QXUnitAI.Stop, ai.PeekCmd());
        ai.ClearCmd();
        Assert.Equal(QXUnitAI.InvalidCmd, ai.PeekCmd());
    }

    [Fact]
    public void AnUnknownCommandIsToldOnceAndDropped()
    {
        ai.PushCmd(77, 0);
        ai.PushCmd(QXUnitAI.Stop, 0);
        Run(3);
        // Three frames pass but there is just one message, so the command wasn't tried again.
        Assert.Contains("77", Assert.Single(TestLog.TakeAll()));
        Assert.Equal(QXUnitAI.Stop, ai.PeekCmd());
    }

    [Fact]
    public void AFullQueueTakesNoMoreOfTheSame()
    {
        for (var i = 0; i < 150; i++) ai.PushCmd(QXUnitAI.Stop, 0);
        ai.PushCmd(greet, 0);
        // Of the 150 equal commands 101 were kept. The different one pushed after them still got
        // in, at the end.
        for (var i = 0; i < 101; i++)
        {
            Assert.Equal(QXUnitAI.Stop, ai.PeekCmd());
            ai.EndCmd();
        }
        Assert.Equal(greet, ai.PeekCmd());
    }
}
