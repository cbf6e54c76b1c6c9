/*
 * Checks how ServerOptions.Parse turns down command lines: it returns null, or throws an
 * InvalidDataException that quotes the wrong value.
 */
using Server;

namespace ClientTests;

public class ServerOptionsTests
{
    /// <summary>
    /// Each later row keeps the earlier options and adds one, yet the complaint concerns the
    /// newest.
    /// </summary>
    [Theory]
    [InlineData("--data /tmp", null)]
    [InlineData("--data /tmp --packaged /nowhere", "/nowhere has no")]
    [InlineData("--data /tmp --packaged /nowhere --listen localhost", "not localhost")]
    [InlineData("--data /tmp --packaged /nowhere --listen 127.0.0.1:99999", "not 127.0.0.1:99999")]
    public void AWrongOptionIsNamed(string arguments, string? complaint)
    {
        var error = Record.Exception(() => Assert.Null(ServerOptions.Parse(arguments.Split(' '))));
        if (complaint is null) Assert.Null(error);
        else Assert.Contains(complaint, Assert.IsType<InvalidDataException>(error).Message);
    }
}
