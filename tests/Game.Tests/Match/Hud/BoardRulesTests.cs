namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The rules sheet over the board tells of what is being played.</summary>
public sealed class BoardRulesTests : IDisposable
{
    readonly HudOnScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData(2, "D 126", "D 54")]
    [InlineData(0, "D 117", "D 63")]
    public void An_arena_pays_by_the_shares_of_its_own_entry(int storedWinners, string first, string second)
    {
        MatchmakingSelectionSession.SetPrizeRules("0", storedWinners, "70", "30", "0", "");
        screen.Store(seats: 4).Open();
        Assert.Equal([first, second], ModeInfoData.Of("arena").Tiers[..2].Select(row => row.Subtitle));
    }

    [Fact]
    public void A_free_duel_asks_no_fee_and_names_its_reward_also_in_French()
    {
        App.Settings.SetFloat("LUDOMIVEL_PRACTICE_DISPLAY_PRIZE_POOL", 2);
        screen.Store(change: reply =>
            (reply.mode, reply.entry_fee_amount, reply.prize_pool_amount) = ("practice_duel", "0", "0")).Open();
        LudoMivelOnboardingPrefs.SetLanguage("fr");
        var onBoard = French.Missing().ToArray();
        Hand.Tap("RulesButton");
        Hand.WaitFor("No entry fee · Practice Duel");
        Assert.Empty(French.Missing().Except(onBoard));
        Hand.Tap("InfoOverlayTiersTab");
        Assert.Equal(["Winner", "D2", "The winner earns the practice reward.", "Entry Fee", "Free"],
            Find.Active("InfoOverlayScroll")!.AllBelow<Label>().Select(label => label.Text));
        Assert.Empty(French.Missing().Except(onBoard));
    }

    [Fact]
    public void A_run_has_its_own_moves_and_prize_pool()
    {
        HudOnScreen.StoreGlobalCombat();
        screen.Open();
        var sheet = ModeInfoData.Of("combat");
        Assert.Equal(("40 moves per run", "$1,250"), (sheet.Rules[1].Subtitle, sheet.Tiers[0].Subtitle));
    }

    [Fact]
    public void A_run_of_the_MivelCup_has_the_cups_own_rules_and_prizes()
    {
        HudOnScreen.StoreGlobalCombat();
        App.Settings.SetInt(MivelCupReferenceView.EventKey, GlobalCombatSessionData.EventId);
        MivelCupInfo.Keep(new()
        {
            allowed_moves = 30, max_attempts = 8, currency_symbol = "D", entry_amount = "50", first_prize = "5,000",
        });
        screen.Open();
        Hand.Tap("RulesButton");
        Hand.WaitFor("Extra attempts D 50");
        Hand.Tap("InfoOverlayTiersTab");
        Hand.WaitFor("D 5,000");
    }
}
