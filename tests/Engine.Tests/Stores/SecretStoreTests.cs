/*
 * Checks that SecretStore keeps values over a restart, hides them on disk and copes with changed
 * files and failing writes. A second store on the same folder plays the part of the restarted
 * program, so what it returns must have been written. Set and Delete write by themselves, without
 * a separate save, and tell by their result whether it worked. A missing value is null, which sets
 * it apart from an empty one.
 */
using System.Text.Json;

namespace LudoMivel.Engine.Tests;

public sealed class SecretStoreTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Secrets_survive_a_restart_and_lie_nowhere_in_the_clear()
    {
        var store = new SecretStore(folder.Path);
        Assert.True(store.Set("auth_token", "tok-1234567"));
        Assert.True(store.Set("empty", ""));

        store = new(folder.Path);
        Assert.Equal("tok-1234567", store.Get("auth_token"));
        Assert.Equal("", store.Get("empty"));
        Assert.Null(store.Get("absent"));
        // Goes through all files of the folder, not just the main one, so a copy left behind would
        // be found as well. Names must be as unreadable as values.
        foreach (var file in Directory.GetFiles(folder.Path))
        {
            var content = File.ReadAllText(file);
            Assert.DoesNotContain("tok-1234567", content);
            Assert.DoesNotContain("auth_token", content);
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }

        Assert.True(store.Delete("auth_token"));
        Assert.Null(new SecretStore(folder.Path).Get("auth_token"));
    }

    [Theory]
    [InlineData("AAAA")]
    [InlineData(null)]
    public void A_changed_or_swapped_entry_counts_as_missing(string? changed)
    {
        var store = new SecretStore(folder.Path);
        store.Set("mine", "alpha-secret");
        store.Set("other", "omega-secret");
        var path = folder.File("secrets.json");
        // Names can't be read in the file, so the test takes the first and last entry without
        // knowing which is which. It need not know, as both must be lost.
        var entries = JsonSerializer.Deserialize<Dictionary<string, string?>>(File.ReadAllText(path))!;
        // The first place gets an entry that is intact but belongs to the other name, the second
        // gets the damaged value. An entry is therefore valid only under the name it was stored
        // for.
        var (first, second) = (entries.Keys.First(), entries.Keys.Last());
        (entries[first], entries[second]) = (entries[second], changed);
        File.WriteAllText(path, JsonSerializer.Serialize(entries));

        using var log = new LogRecorder();
        store = new(folder.Path);
        Assert.Null(store.Get("mine"));
        Assert.Null(store.Get("other"));
        Assert.True(log.Has(LogLevel.Warning, "\"mine\""));
        // The log may name the entry but must not contain any part of the secrets; both values end
        // in "-secret" so that one search covers them.
        Assert.DoesNotContain(log.Lines, line => line.Text.Contains("-secret"));

        // A lost entry does not block its name: it can be set again and then survives a restart.
        Assert.True(store.Set("mine", "again"));
        Assert.Equal("again", new SecretStore(folder.Path).Get("mine"));
    }

    [Fact]
    public void A_blocked_store_stays_closed_and_writes_nothing()
    {
        // Blocked is set while the store is made, before anything is read or written.
        var store = new SecretStore(folder.Path) { Blocked = true };
        Assert.False(store.IsOpen);
        Assert.False(store.Set("auth_token", "tok"));
        Assert.Null(store.Get("auth_token"));
        Assert.Empty(Directory.GetFiles(folder.Path));
    }

    [Fact]
    public void A_failed_write_is_told_and_changes_nothing_but_what_is_deleted_is_gone()
    {
        var store = new SecretStore(folder.Path);
        store.Set("a", "old");
        store.Set("b", "other");
        // A folder in the place of the new file makes every write fail, also for an administrator.
        Directory.CreateDirectory(folder.File("secrets.json.new"));
        Assert.False(store.Set("a", "new"));
        // The old value has to stand in memory too, or the store would show something that is gone
        // after a restart.
        Assert.Equal("old", store.Get("a"));
        // The folder is still in the way, yet a delete must succeed. The checks after it look at
        // the running store and at a fresh one, so forgetting the value in memory alone is not
        // enough.
        Assert.True(store.Delete("a"));
        Assert.All([store, new SecretStore(folder.Path)],
            left => Assert.Equal((null, "other"), (left.Get("a"), left.Get("b"))));
    }
}
