using Microsoft.Data.Sqlite;

namespace LudoMivel.Operator;

/// <summary>
/// One SQLite file with one writer: whatever runs inside <see cref="Do{T}"/> happens whole or not at all.
/// </summary>
/// <remarks>SQL is written as an interpolated string; every hole becomes a parameter.</remarks>
public sealed class Database : IDisposable
{
    const int Corrupt = 11, NotADatabase = 26;

    readonly DataFolder? folder;
    readonly string loss;
    readonly SqliteConnection connection;
    readonly Lock gate = new();
    int depth;

    /// <summary>Opens the file and brings its tables up to date.</summary>
    /// <param name="dataFolder">Where the file lies, or null for one that lives in memory.</param>
    /// <param name="steps">Its tables; by default those of all areas.</param>
    /// <param name="loss">What would be lost with the file.</param>
    public Database(string? dataFolder, IReadOnlyList<Schema.Step>? steps = null, string loss = "players and no money")
    {
        this.loss = loss;
        folder = dataFolder == null ? null : new(dataFolder);
        connection = new(new SqliteConnectionStringBuilder { DataSource = Name, Pooling = false }.ToString());
        try
        {
            Open(steps ?? Schema.Steps);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public string Name => folder?.DatabaseFile ?? ":memory:";

    public void Dispose()
    {
        connection.Dispose();
        folder?.Dispose();
    }

    /// <summary>Inside another, work that throws takes back only its own changes.</summary>
    public T Do<T>(Func<T> work)
    {
        lock (gate)
        {
            var isOutermost = depth == 0;
            Execute(isOutermost ? "BEGIN IMMEDIATE" : "SAVEPOINT work");
            depth++;
            try
            {
                var result = work();
                Execute(isOutermost ? "COMMIT" : "RELEASE work");
                return result;
            }
            catch
            {
                // After some errors, a full disk among them, SQLite has rolled back by itself.
                if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0)
                    Execute(isOutermost ? "ROLLBACK" : "ROLLBACK TO work; RELEASE work");
                throw;
            }
            finally
            {
                depth--;
            }
        }
    }

    public void Do(Action work) => Do(() => { work(); return true; });

    /// <summary>Changes rows and tells how many.</summary>
    public int Run(FormattableString sql) => With(sql, command => command.ExecuteNonQuery());

    /// <summary>Adds a row and gives its id.</summary>
    public int Insert(FormattableString sql) => With(sql, command =>
    {
        command.CommandText += "; SELECT last_insert_rowid()";
        return Convert.ToInt32(command.ExecuteScalar());
    });

    public List<T> All<T>(FormattableString sql) => With(sql, command =>
    {
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(Row.Read<T>(reader));
        return rows;
    });

    public T? One<T>(FormattableString sql) => All<T>(sql) is [var first, ..] ? first : default;

    T With<T>(FormattableString sql, Func<SqliteCommand, T> use)
    {
        lock (gate)
        {
            using var command = connection.CreateCommand();
            var names = new object[sql.ArgumentCount];
            for (var i = 0; i < names.Length; i++)
            {
                names[i] = "$p" + i;
                command.Parameters.AddWithValue("$p" + i, Row.ToColumn(sql.GetArgument(i)));
            }
            command.CommandText = string.Format(sql.Format, names);
            return use(command);
        }
    }

    void Open(IReadOnlyList<Schema.Step> steps)
    {
        try
        {
            connection.Open();
            if (One<string>($"PRAGMA quick_check(1)") != "ok") throw Damaged(null);
            Execute("PRAGMA journal_mode=WAL; PRAGMA synchronous=FULL;");
            Schema.Apply(this, steps);
        }
        catch (SqliteException error)
        {
            throw error.SqliteErrorCode is Corrupt or NotADatabase
                ? Damaged(error)
                : new CannotStart($"{Name} cannot be opened: {error.Message} Nothing was changed.", error);
        }
    }

    CannotStart Damaged(Exception? cause) => new(
        $"{Name} is damaged. Put a copy back in its place, or move it away to begin with no {loss}.", cause);

    /// <summary>Runs our own SQL as it stands.</summary>
    internal void Execute(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
