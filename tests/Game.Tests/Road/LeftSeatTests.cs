namespace LudoMivel.Game.Tests;

public sealed class LeftSeatTests
{
    [Fact]
    public void Who_leaves_is_heard_by_the_others()
    {
        using var road = new Road("Amie", "Ba", "Cee", "Dawda");
        road.Match("arena", 50);
        road.Play();
        foreach (var player in road.All)
            player.Do(() => App.Sound.Started += (clip, _) => Log.Info("[Ear] " + clip.Name));
        foreach (var button in (string[])["SettingsButton", "QuitButton", "ConfirmQuitButton"]) road["Ba"].Tap(button);
        road.Pass(3);

        Assert.Equal(["Amie", "Cee", "Dawda"],
            road.All.Where(player => player.Log.Exists(line => line.EndsWith("[Ear] playerLeft")))
                .Select(player => player.Name));
    }
}
