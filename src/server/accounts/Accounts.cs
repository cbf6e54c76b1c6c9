/*
 * Stores accounts and their sign-ins in two SQLite tables. An account begins in CreateGuest as a
 * row with only a gid, and Save later fills in the rest. SignIn returns the plain token once and
 * keeps its fingerprint, which SignedIn matches by taking the fingerprint of the given token
 * again. Account lookups go through One and Read, and give null when no row fits.
 */
using Microsoft.Data.Sqlite;
using static Game.KestSecurity;

namespace Server;

/// <summary>Keeps the accounts, and for each the devices that have signed in, with one login token each.</summary>
/// <remarks>Tokens and device ids let their holder in, so only their fingerprints are stored.</remarks>
public sealed class Accounts
{
    /// <summary>
    /// Read takes these columns by position, so a change of their order here has to be made there
    /// too.
    /// </summary>
    private const string select =
        "SELECT gid, phoneNumber, email, passwordHash, agentId, ageBand, hasDebugMode, isSuper, isRobot FROM accounts";

    private readonly Database database;

    public Accounts(Database database)
    {
        this.database = database;
        // UNIQUE admits many NULLs in SQLite, so guests without phone number or email can coexist.
        // NOCASE makes WithEmail ignore the case of ASCII letters. An existing table is left as it
        // is, so a column added here doesn't reach an older database.
        database.Execute("""
            CREATE TABLE IF NOT EXISTS accounts (
                gid TEXT PRIMARY KEY, phoneNumber TEXT UNIQUE, email TEXT UNIQUE COLLATE NOCASE, passwordHash TEXT, agentId TEXT UNIQUE,
                ageBand INTEGER, hasDebugMode INTEGER DEFAULT 0, isSuper INTEGER DEFAULT 0, isRobot INTEGER DEFAULT 0);
            CREATE TABLE IF NOT EXISTS signIns (gid TEXT NOT NULL, device TEXT NOT NULL, token TEXT NOT NULL, PRIMARY KEY (gid, device))
            """);
    }

    public Account? Find(string gid) => One($"{select} WHERE gid = $1", gid);
    public Account? WithPhoneNumber(string phoneNumber) => One($"{select} WHERE phoneNumber = $1", phoneNumber);
    public Account? WithEmail(string email) => One($"{select} WHERE email = $1", email);
    public Account? WithAgentId(string agentId) => One($"{select} WHERE agentId = $1", agentId);

    /// <summary>The account, if the token is one that it has been given.</summary>
    public Account? SignedIn(string gid, string loginToken) =>
        One($"{select} JOIN signIns USING (gid) WHERE gid = $1 AND token = $2", gid, Fingerprint(loginToken));

    public bool KnowsDevice(Account account, string deviceId) =>
        database.Exists("SELECT 1 FROM signIns WHERE gid = $1 AND device = $2", account.gid, Fingerprint(deviceId));

    public Account CreateGuest()
    {
        var account = new Account(Tokens.NewId());
        database.Execute("INSERT INTO accounts (gid) VALUES ($1)", account.gid);
        return account;
    }

    /// <summary>
    /// Overwrites all six columns, so a field left null erases what was stored. A changed isSuper
    /// or isRobot is not written.
    /// </summary>
    public Account Save(Account account)
    {
        const string sql = """
            UPDATE accounts SET phoneNumber = $2, email = $3, passwordHash = $4, agentId = $5, ageBand = $6, hasDebugMode = $7
            WHERE gid = $1
            """;
        database.Execute(sql,
            account.gid, account.phoneNumber, account.email, account.passwordHash, account.agentId, account.ageBand, account.hasDebugMode);
        return account;
    }

    /// <returns>A new token; the one that this device had before no longer counts.</returns>
    public string SignIn(Account account, string deviceId)
    {
        var token = Tokens.NewSecret();
        // The key is (gid, device), so a second sign-in on a device replaces its row, while other
        // devices keep theirs.
        database.Execute("INSERT OR REPLACE INTO signIns VALUES ($1, $2, $3)", account.gid, Fingerprint(deviceId), Fingerprint(token));
        return token;
    }

    /// <summary>
    /// If deviceId has no row of its own, this ends all sign-ins of the account.
    /// </summary>
    public void SignOutOthers(Account account, string deviceId) =>
        database.Execute("DELETE FROM signIns WHERE gid = $1 AND device <> $2", account.gid, Fingerprint(deviceId));

    public void Remove(string gid) => database.Execute("DELETE FROM signIns WHERE gid = $1; DELETE FROM accounts WHERE gid = $1", gid);

    private Account? One(string sql, params object?[] values) => database.Query(sql, Read, values).FirstOrDefault();

    /// <summary>
    /// SQLite integers arrive as long, hence the detour to int for ageBand; a NULL fails the "as"
    /// and becomes null.
    /// </summary>
    private static Account Read(SqliteDataReader row) => new(row.GetString(0))
    {
        phoneNumber = row[1] as string,
        email = row[2] as string,
        passwordHash = row[3] as string,
        agentId = row[4] as string,
        ageBand = (int?)(row[5] as long?),
        hasDebugMode = row.GetBoolean(6),
        isSuper = row.GetBoolean(7),
        isRobot = row.GetBoolean(8),
    };
}
