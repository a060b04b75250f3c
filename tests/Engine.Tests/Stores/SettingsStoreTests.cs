/*
 * Checks that SettingsStore keeps typed values over a restart and gets by with files that are
 * missing, locked, half written or damaged. Setters change only the memory; Save writes, by way of
 * a new file that takes the place of settings.json. As with the secrets, a second store on the
 * same folder stands for the next start. The two tests with an Obstacle make the first attempt
 * fail and clear the way at that moment, so they pass only if the store tries again.
 */
namespace LudoMivel.Engine.Tests;

public sealed class SettingsStoreTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Values_keep_their_kind_over_a_restart()
    {
        var store = new SettingsStore(folder.Path);
        store.SetText("name", "Fatou Ñ 🎲");
        store.SetInt("coins", -7);
        store.SetFloat("volume", 1);
        // JSON has no number for infinity, so this value needs a form of its own in the file.
        store.SetFloat("endless", float.PositiveInfinity);
        Assert.True(store.Save());

        store = new(folder.Path);
        Assert.Equal("Fatou Ñ 🎲", store.GetText("name"));
        Assert.Equal(-7, store.GetInt("coins"));
        Assert.Equal(1, store.GetFloat("volume"));
        Assert.Equal(float.PositiveInfinity, store.GetFloat("endless"));

        Assert.Equal("", store.GetText("coins"));
        Assert.Equal(0, store.GetInt("name"));
        // A value is found only under the kind it was set with. Even a float of exactly 1 is not
        // turned into an int, so the fallback of 5 comes back.
        Assert.Equal(5, store.GetInt("volume", 5));
        Assert.Equal("none", store.GetText("absent", "none"));
    }

    [Fact]
    public void Only_a_change_writes()
    {
        var store = new SettingsStore(folder.Path);
        store.SetInt("a", 1);
        store.Save();
        // With the file gone, any needless write would show, because it would bring the file back.
        File.Delete(folder.File("settings.json"));

        store.SetInt("a", 1);
        store.Delete("absent");
        store.Save();
        Assert.False(File.Exists(folder.File("settings.json")));

        // The same digit as a text is another kind and so counts as a change.
        store.SetText("a", "1");
        store.Save();
        Assert.Equal("1", new SettingsStore(folder.Path).GetText("a"));
    }

    [Fact]
    public void A_crash_while_writing_leaves_the_old_values()
    {
        var store = new SettingsStore(folder.Path);
        store.SetInt("a", 1);
        store.Save();
        // Imitates a write that was cut off: the main file is whole and the new one is not. It
        // must be passed over on reading and must not hinder the next save.
        File.WriteAllText(folder.File("settings.json.new"), "{ \"Ints\": { \"a\"");

        store = new(folder.Path);
        Assert.Equal(1, store.GetInt("a"));
        store.SetInt("a", 2);
        Assert.True(store.Save());
        Assert.Equal(2, new SettingsStore(folder.Path).GetInt("a"));
    }

    [Fact]
    public void A_save_waits_for_what_is_in_its_way_for_a_moment()
    {
        var store = new SettingsStore(folder.Path);
        // Zero is also what GetInt returns for a missing name, so the test asks Has at the end to
        // be sure the value was written.
        store.SetInt("music", 0);
        // Not to be replaced, as on Windows a file that a virus scanner reads.
        var scanned = Directory.CreateDirectory(folder.File("settings.json"));
        // Deletes the folder at the first exception on this thread. It must be in place before
        // Save is called, and it works only because Save touches the file on the calling thread.
        using var scanner = new Obstacle(scanned.Delete);
        Assert.True(store.Save());
        Assert.True(new SettingsStore(folder.Path).Has("music"));
    }

    [Fact]
    public void A_start_waits_for_who_holds_the_file_for_a_moment()
    {
        var store = new SettingsStore(folder.Path);
        store.SetInt("music", 0);
        store.Save();
        var held = File.Open(folder.File("settings.json"), FileMode.Open, FileAccess.Read, FileShare.None);
        // Nobody else closes the held file: the first failed attempt to open it does, and the next
        // attempt can read it.
        using var scanner = new Obstacle(held.Dispose);
        Assert.True(new SettingsStore(folder.Path).Has("music"));
    }

    [Fact]
    public void A_damaged_file_is_kept_aside_and_the_store_works()
    {
        File.WriteAllText(folder.File("settings.json"), "{ \"Ints\": { \"a\"");
        var store = new SettingsStore(folder.Path);
        store.SetInt("b", 1);
        Assert.True(store.Save());
        Assert.Equal(1, new SettingsStore(folder.Path).GetInt("b"));
        // The unreadable content is kept under another name, not overwritten by the save.
        Assert.True(File.Exists(folder.File("settings.json.damaged")));
    }
}
