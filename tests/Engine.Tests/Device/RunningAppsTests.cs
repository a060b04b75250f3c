/*
 * Checks how several running programs share one folder of entries, so that a link can be handed to
 * the right one, and how a data folder is kept to one program at a time. Start claims a data
 * folder and gives null if it is taken, Listen begins to receive calls, and disposing the program
 * frees the folder. HandOver reports whether a program could be called.
 */
using System.Collections.Concurrent;

namespace LudoMivel.Engine.Tests;

public sealed class RunningAppsTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly RunningApps apps;

    public RunningAppsTests() => apps = new(folder.File("running"));

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_link_reaches_the_program_it_belongs_to()
    {
        var calls = new BlockingCollection<string>();
        using var anna = Start("anna");
        using var musa = Start("musa");

        Assert.True(apps.HandOver(folder.File("anna"), "ludomivel://a"));
        Assert.Equal("anna ludomivel://a", Next());

        // Without a folder, the link goes to the program that called ExpectLink last. The pauses
        // set these calls apart in time. Once musa is gone, anna is the one left to get it.
        Thread.Sleep(20);
        anna.ExpectLink();
        Assert.True(apps.HandOver(null, "ludomivel://auth?code=é"));
        Assert.Equal("anna ludomivel://auth?code=é", Next());
        Thread.Sleep(20);
        musa.ExpectLink();
        Assert.True(apps.HandOver(null, "ludomivel://b"));
        Assert.Equal("musa ludomivel://b", Next());

        musa.Dispose();
        Assert.True(apps.HandOver(null, "ludomivel://c"));
        Assert.Equal("anna ludomivel://c", Next());

        RunningApp Start(string player)
        {
            var app = apps.Start(folder.File(player))!;
            app.Called += text => calls.Add($"{player} {text}");
            app.Listen();
            return app;
        }

        // Calls may come in on another thread, so this waits up to five seconds; a call that never
        // comes gives null and fails the comparison.
        string? Next() => calls.TryTake(out var call, 5000) ? call : null;
    }

    [Fact]
    public void A_data_folder_has_one_program()
    {
        // While the folder is held, a second start gives null, and a folder without a program
        // cannot be called. After the block the folder must be free again.
        using (apps.Start(folder.File("anna")))
        {
            Assert.Null(apps.Start(folder.File("anna")));
            Assert.False(apps.HandOver(folder.File("musa"), "x"));
        }
        using var again = apps.Start(folder.File("anna"));
        Assert.NotNull(again);
    }

    /// <summary>As where another user has taken the name of its line.</summary>
    [Fact]
    public void A_program_whose_line_leads_nowhere_cannot_be_called()
    {
        if (OperatingSystem.IsWindows()) return;
        using var anna = apps.Start(folder.File("anna"))!;
        var line = Path.Combine("/tmp", anna.Address);
        // A link that points to itself can never be resolved, so connecting fails. The name is
        // free because anna has not called Listen.
        File.CreateSymbolicLink(line, line);
        try
        {
            Assert.False(apps.HandOver(folder.File("anna"), "x"));
        }
        finally
        {
            // The link lies outside the temporary folder, so Dispose would not remove it.
            File.Delete(line);
        }
    }

    [Fact]
    public void Who_merely_reads_a_folders_lock_does_not_hold_it()
    {
        // The lock file outlasts the program, so a single file is found here although nothing
        // runs. Holding it open for reading must not count as holding the lock.
        apps.Start(folder.File("anna"))!.Dispose();
        var backup = File.OpenRead(Directory.GetFiles(folder.File("anna")).Single());
        using var reader = new Obstacle(backup.Dispose);
        using var again = apps.Start(folder.File("anna"));
        Assert.NotNull(again);
    }

    /// <summary>As on a full disk.</summary>
    [Fact]
    public void A_program_runs_without_its_entry_too()
    {
        var entry = "";
        // The entry's path can only be learnt while a program runs. Opening that path without
        // sharing then keeps the next start from writing its entry, and the program must start all
        // the same.
        using (apps.Start(folder.File("anna"))) entry = Directory.GetFiles(folder.File("running")).Single();
        using var taken = File.Open(entry, FileMode.Create, FileAccess.Write, FileShare.None);
        using var again = apps.Start(folder.File("anna"));
        Assert.NotNull(again);
    }
}
