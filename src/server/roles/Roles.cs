namespace Server;

/// <summary>Keeps the roles, one document each. Nothing is cached, so a role is as it was last saved.</summary>
public sealed class Roles
{
    /// <summary>Letters. Each action reads and writes the whole document, and all other players wait for that.</summary>
    private const int longestDocument = 512 << 10;

    /// <summary>So many letters may still be added to a longer one at a time: its player is to play on and clear up.</summary>
    private const int smallStep = 2000;

    /// <summary>Small steps lead no further. What is longer comes from a version with a higher limit, and can be played as well.</summary>
    private const int longestBySteps = 2 * longestDocument;

    private static readonly Json starter = Json.Parse(BuiltIn.Text("NewRole.json"));

    private readonly Database database;

    public Roles(Database database)
    {
        this.database = database;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS roles (id TEXT PRIMARY KEY, gid TEXT NOT NULL, nickName TEXT NOT NULL, data TEXT NOT NULL);
            CREATE INDEX IF NOT EXISTS rolesByAccount ON roles (gid)
            """);
    }

    /// <summary>What a player begins with.</summary>
    public static Json NewData() => starter.Clone();

    public Role Create(string gid, Json data)
    {
        var role = new Role(Tokens.NewId(), gid, data);
        database.Execute("INSERT INTO roles VALUES ($1, $2, $3, $4)", role.id, gid, role.nickName, data.ToString());
        return role;
    }

    public Role? Find(string id) => Read("SELECT id, gid, data FROM roles WHERE id = $1", id).FirstOrDefault();

    /// <summary>The roles of an account, the oldest first.</summary>
    public List<Role> Of(string gid) => Read("SELECT id, gid, data FROM roles WHERE gid = $1 ORDER BY rowid", gid);

    public bool IsNameTaken(string nickName) => database.Exists("SELECT 1 FROM roles WHERE nickName = $1", nickName);

    /// <summary>Writes only when something has changed.</summary>
    public void Save(Role role) => Save(role, role.data.ToString());

    /// <summary>Refuses an action with which the document would become too long.</summary>
    public void SaveAction(Role role)
    {
        var document = role.data.ToString();
        if (document.Length > longestDocument) CheckGrowth(StoredLength(role.id), document.Length);
        Save(role, document);
    }

    public void Remove(string id) => database.Execute("DELETE FROM roles WHERE id = $1", id);
    public void RemoveAllOf(string gid) => database.Execute("DELETE FROM roles WHERE gid = $1", gid);

    private void Save(Role role, string document) => database.Execute(
        "UPDATE roles SET nickName = $2, data = $3 WHERE id = $1 AND data <> $3", role.id, role.nickName, document);

    private static void CheckGrowth(int before, int after)
    {
        var leadsTooFar = before <= longestBySteps && after > longestBySteps;
        Refusal.Unless(after <= before + smallStep && !leadsTooFar, RspCode.GameError_DataModifyFail);
    }

    private int StoredLength(string id) =>
        database.Query("SELECT data FROM roles WHERE id = $1", row => row.GetString(0).Length, id).FirstOrDefault();

    private List<Role> Read(string sql, string key) =>
        database.Query(sql, row => new Role(row.GetString(0), row.GetString(1), Json.Parse(row.GetString(2))), key);
}
