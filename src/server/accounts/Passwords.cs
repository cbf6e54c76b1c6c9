using System.Threading.RateLimiting;

namespace Server;

/// <summary>Hashes passwords a few at a time, as each takes a processor for a moment, and gives an account a rest from guesses.</summary>
/// <remarks>Neither hinders a player on a device on which he has signed in: there he has a queue of his own, and may guess on.</remarks>
public sealed class Passwords : IDisposable
{
    private const string commonQueue = "";

    private static readonly ConcurrencyLimiterOptions queue = new() { PermitLimit = 2, QueueLimit = 16 };
    private static readonly FixedWindowRateLimiterOptions wrongOnes = new() { PermitLimit = 10, Window = TimeSpan.FromMinutes(5) };

    private readonly PartitionedRateLimiter<string> turns =
        PartitionedRateLimiter.Create<string, string>(name => RateLimitPartition.GetConcurrencyLimiter(name, _ => queue));

    private readonly PartitionedRateLimiter<string> guesses =
        PartitionedRateLimiter.Create<string, string>(gid => RateLimitPartition.GetFixedWindowLimiter(gid, _ => wrongOnes));

    public Task<string> Hash(string password) => InTurn(commonQueue, () => PasswordHash.Of(password));

    /// <summary>Refuses a wrong password, and any for a while after too many wrong ones.</summary>
    public Task Check(Account account, string password, bool isKnownDevice) => InTurn(isKnownDevice ? account.gid : commonQueue, () =>
    {
        Refusal.Unless(isKnownDevice || guesses.AttemptAcquire(account.gid, permitCount: 0).IsAcquired, RspCode.TooManyAttempts);
        if (PasswordHash.Matches(account.passwordHash, password)) return true;
        if (!isKnownDevice) guesses.AttemptAcquire(account.gid);
        throw new Refusal(RspCode.UserError_WrongAccountPassword);
    });

    public void Dispose()
    {
        turns.Dispose();
        guesses.Dispose();
    }

    private async Task<T> InTurn<T>(string queueName, Func<T> hash)
    {
        using var turn = await turns.AcquireAsync(queueName);
        Refusal.Unless(turn.IsAcquired, RspCode.ServiceNotWork);
        // On a thread of its own, since the others serve the players' sockets.
        return await Task.Factory.StartNew(hash, TaskCreationOptions.LongRunning);
    }
}
