namespace LudoMivel.Game.Tests;
public sealed class CupShots
{
    [Theory, InlineData(true, "en"), InlineData(false, "en"), InlineData(true, "fr"), InlineData(false, "fr")]
    public void Take(bool local, string lang)
    {
        using var app = new WholeApp();
        var kind = local ? CupKind.LocalCup : CupKind.GlobalCombat;
        app.SignIn("Amie", language: lang);
        app.Open(SceneNames.Home);
        Hand.WaitFor("MoreGamesButton"); Hand.Wait(1);
        LudoMivelSceneNavigator.Ensure(HomeLobby.Current)!.Open(kind.Route);
        Hand.Wait(2);
        var n = 0;
        void Shot() { Hand.Wait(0.6); Snapshot.Save($"/tmp/cs/{lang}-{kind.Prefix}-{n++}.png", lang == "fr" ? 360 : 400); }
        var b = StandInBinder.In(kind);
        var t = App.Clock.UtcNow;
        b.Show(new() { event_id = "7", title = local ? "Ridero Var" : "Global Combat", status = "live", entry_label = "D50", prize_pool_label = "D2,000", joined_count = 120, remaining_count = 380, max_attempts = 5, attempts_used = 2, runs_played_count = 2, rank = 12, starts_at = $"{t:s}", ends_at = $"{t.AddHours(3):s}",
          upcoming_event = new() { event_id = "8", title = "The Great New Year Weekend Cup", status = "upcoming", entry_label = "D75", starts_at = $"{t.AddHours(3):s}" } });
        Shot();
        if (local) CupScreenTests.Reveal("CupProgressToggle");
        Hand.Wait(0.5);
        Find.Any(kind.Panel)!.Get<CupPanelController>()!.MainScroll!.VerticalPosition = 0; Shot();
        CupScreenTests.Reveal(kind["EventSeasonPill"]); Shot(); Hand.Back();
        CupScreenTests.Reveal(kind["EventTabUpcoming"]); Shot();
        CupScreenTests.Reveal(kind["V5RulesButton"]); Shot();
        CupScreenTests.Reveal(kind["RuleQuitButton"]); Shot();
        if (lang == "fr") File.WriteAllLines($"/tmp/cs/missing-{kind.Prefix}", French.Missing());
    }
}
