using Microsoft.Data.Sqlite;

namespace Quarv.Server;

/// <summary>One connection to the database. Statements are prepared once.</summary>
public sealed class Db : IDisposable
{
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];

    public Db(string file, bool writes)
    {
        connection = new(new SqliteConnectionStringBuilder
        {
            DataSource = file,
            Mode = writes ? SqliteOpenMode.ReadWriteCreate : SqliteOpenMode.ReadOnly,
            Pooling = false,
        }.ToString());
        connection.Open();
        Run($"PRAGMA busy_timeout = 5000");
        Run($"PRAGMA foreign_keys = ON");
        connection.CreateFunction("likeness", (string name) => Words.Likeness(name), isDeterministic: true);
    }

    /// <summary>How many rows it changed.</summary>
    public int Run(Sql sql) => Prepare(sql).ExecuteNonQuery();

    public List<T> List<T>(Sql sql, Func<SqliteDataReader, T> read)
    {
        List<T> found = [];
        using var rows = Prepare(sql).ExecuteReader();
        while (rows.Read()) found.Add(read(rows));
        return found;
    }

    public T? First<T>(Sql sql, Func<SqliteDataReader, T> read)
    {
        using var rows = Prepare(sql).ExecuteReader();
        return rows.Read() ? read(rows) : default;
    }

    public string? Text(Sql sql) => First(sql, row => row.IsDBNull(0) ? null : row.GetString(0));
    public int Number(Sql sql) => First(sql, row => row.IsDBNull(0) ? 0 : row.GetInt32(0));
    public bool Any(Sql sql) => First(sql, _ => true);

    /// <summary>Several statements at once, without values.</summary>
    public void RunScript(string script)
    {
        using var command = new SqliteCommand(script, connection);
        command.ExecuteNonQuery();
    }

    SqliteCommand Prepare(Sql sql)
    {
        string text = sql.Text;
        if (!commands.TryGetValue(text, out var command))
        {
            commands[text] = command = new(text, connection);
            for (int i = 1; i <= sql.Values.Count; i++) command.Parameters.Add(new() { ParameterName = $"$p{i}" });
        }
        for (int i = 0; i < sql.Values.Count; i++) command.Parameters[i].Value = sql.Values[i] ?? DBNull.Value;
        return command;
    }

    public void Dispose()
    {
        foreach (var command in commands.Values) command.Dispose();
        connection.Dispose();
    }
}
