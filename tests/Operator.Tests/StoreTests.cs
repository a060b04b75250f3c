using System.Runtime.Versioning;
using Microsoft.Data.Sqlite;

namespace LudoMivel.Operator.Tests;

public sealed class StoreTests : IDisposable
{
    const string AmiesOldToken = "fa10d022a8d24cb2bb648d83d48cc22f53aa770e764936bc";

    readonly string folder = Directory.CreateTempSubdirectory("operator").FullName;

    string DatabaseFile => Path.Combine(folder, "operator.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task The_first_operators_folder_opens_with_its_money_sessions_and_past()
    {
        WriteFirstDatabase();
        await using var town = new Town(new OperatorOptions { DataFolder = folder });
        var http = new HttpClient(town.Host.CreateHandler()) { BaseAddress = town.Host.Address };
        http.DefaultRequestHeaders.Authorization = new("Bearer", AmiesOldToken);
        var amie = new Person(http, "Amie", 1);

        Assert.Equal(830, await amie.Cash());
        var profile = (await amie.Get("auth/profile/get_profile.php"))["data"]!;
        Assert.Equal((1, 1), ((int)profile["games_played"]!, (int)profile["games_won"]!));
        await amie.Post("matchmaking/cancel-queue.php", new { mode = "duel" });
        Assert.Equal(1080, await (await town.SignIn("Amie")).Cash());
        Assert.Equal(
            [("refund", "3", 250, 900), ("entry", "3", -250, 650), ("match", "1", 180, 180), ("entry", "1", -100, 900),
                ("welcome", "1", 1000, 1000)],
            town.Get<Ledger>().History(town.Get<Players>().WithId(1), 10)
                .Select(r => (r.Kind, r.Reference, r.Cash, r.Lines.Single().BalanceAfter)));
        town.AssertBooksBalance();
    }

    [Fact]
    public void Steps_written_side_by_side_are_all_taken_once_and_a_failing_one_takes_none()
    {
        using var database = new Database(null);
        Schema.Step shop = new("Shop/Schema/2-packs.sql", "CREATE TABLE pack(id)");
        Schema.Step price = new("Cups/Schema/10-prices.sql", "ALTER TABLE pack ADD price");
        Schema.Step cups = new("Cups/Schema/2-cups.sql", "CREATE TABLE cup(id)");
        Schema.Apply(database, [.. Schema.Steps, price, shop]);

        Assert.Throws<SqliteException>(() =>
            Schema.Apply(database, [.. Schema.Steps, price, shop, cups, new("Cups/Schema/3-slip.sql", "SLIP")]));
        Schema.Apply(database, [.. Schema.Steps, price, shop, cups]);
        Assert.Equal(0, database.One<int>($"SELECT count(price) FROM pack, cup"));
    }

    [Theory]
    [InlineData("newer")]
    [InlineData("damaged", 0)]
    [InlineData("damaged", 8192)]
    public void A_file_that_cannot_be_used_is_named_and_left_alone(string why, int spoiltAt = -1)
    {
        using (var database = new Database(folder))
            if (spoiltAt < 0) Schema.Apply(database, [.. Schema.Steps, new("Later/Schema/1-later.sql", "SELECT 1")]);
        var bytes = File.ReadAllBytes(DatabaseFile);
        if (spoiltAt >= 0) bytes.AsSpan(spoiltAt, 8192).Fill(0x55);
        File.WriteAllBytes(DatabaseFile, bytes);

        var error = Assert.Throws<CannotStart>(() => new Database(folder));
        Assert.Contains(why, error.Message);
        Assert.Contains(DatabaseFile, error.Message);
        Assert.Equal(bytes, File.ReadAllBytes(DatabaseFile));
    }

    [Fact, UnsupportedOSPlatform("windows")]
    public void A_folder_is_for_its_owner_and_for_one_operator()
    {
        const UnixFileMode others = (UnixFileMode)0b000_111_111;
        WriteFirstDatabase();
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(folder, File.GetUnixFileMode(folder) | others);

        using var database = new Database(folder);
        Assert.True(Assert.Throws<CannotStart>(() => new Database(folder)).IsTaken);
        if (OperatingSystem.IsWindows()) return;
        Assert.All([folder, .. Directory.GetFiles(folder, "operator.db*")],
            path => Assert.Equal(UnixFileMode.None, File.GetUnixFileMode(path) & others));
    }

    /// <summary>The first ones make the files, and each end takes some of them away.</summary>
    [Fact]
    public void Operators_that_begin_and_end_together_fail_only_as_the_second_one()
    {
        for (var times = 0; times < 40; times++)
        {
            var place = Path.Combine(folder, $"{times}");
            var errors = Enumerable.Range(0, 8).AsParallel().WithDegreeOfParallelism(8).Select(_ =>
                Record.Exception(() => new Database(place).Dispose())).ToArray();
            Assert.All(errors, error => Assert.True(error is null or CannotStart { IsTaken: true }, $"{error}"));
        }
    }

    [Fact]
    public async Task Damaged_boards_are_told_and_leave_the_money_to_the_next_operator()
    {
        var boards = Directory.CreateDirectory(Path.Combine(folder, "boards")).FullName;
        File.WriteAllBytes(Path.Combine(boards, "operator.db"), [.. Enumerable.Repeat((byte)0x55, 8192)]);
        var options = new OperatorOptions { DataFolder = folder };
        Assert.Contains("running matches",
            (await Assert.ThrowsAsync<CannotStart>(() => OperatorHost.InMemoryAsync(options))).Message);
        Directory.Delete(boards, recursive: true);
        await using var next = await OperatorHost.InMemoryAsync(options);
    }

    void WriteFirstDatabase()
    {
        using var connection = new SqliteConnection($"Data Source={DatabaseFile};Pooling=False;Foreign Keys=False");
        connection.Open();
        using var command = new SqliteCommand(File.ReadAllText("first-database.sql"), connection);
        command.ExecuteNonQuery();
    }
}
