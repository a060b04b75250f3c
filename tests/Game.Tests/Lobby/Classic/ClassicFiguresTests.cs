/*
 * Checks the arithmetic and parsing behind Classic without tapping through its panel: the cash and
 * country taken from a wallet reply, the split of an arena's prize pool, and the recovery of a
 * stored entry choice. Each theory feeds literal values to one class and compares the whole result
 * at once.
 */
namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class ClassicFiguresTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// An expected cash of -1 means that none could be read, and then a message is required.
    /// Otherwise 30 and "20" add up to 50, a negative total becomes 0, "data" goes before "last",
    /// and a sum too large for a decimal counts as unreadable instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("""{"play_balance":30,"withdrawable_balance":"20"}""", 50, "")]
    [InlineData("""{"cash_balance_label":"D 1,250.50","country_code":"ng"}""", 1250.5, "NG")]
    [InlineData("""{"Total_Cash":-4,"country_code":"../x"}""", 0, "")]
    [InlineData("""{"last":{"total_cash":9,"country_code":"GH"},"data":{"total_cash":7,"country_code":"GM"}}""",
        7, "GM")]
    [InlineData("""{"total_cash":7,"country_code":"FR","market_code":"INTL"}""", 7, "INTL")]
    [InlineData("""{"rows":[{"total_cash_balance":9}]}""", -1, "")]
    [InlineData("""{"withdrawable_balance":6,"wallet":{"total_cash":100,"withdrawable_balance":6}}""", 100, "")]
    [InlineData("""{"play_balance":79228162514264337593543950335,"withdrawable_balance":79228162514264337593543950335}""",
        -1, "")]
    [InlineData("""{"success":false,"total_cash_balance":9}""", -1, "")]
    [InlineData("""{"success":0,"total_cash_balance":9}""", -1, "")]
    [InlineData("""{"total_cash_balance":9""", -1, "")]
    public void The_cash_is_read_from_the_nearest_record(string body, decimal cash, string country)
    {
        var reply = CashReply.Read(new(true, 200, body, ""));
        Assert.Equal((cash, country, cash < 0), (reply.Cash ?? -1, reply.Country, reply.Message != ""));
    }

    /// <summary>
    /// With no listed pool the pool is 360, four fees of 100 less a tenth, and shares of 0 give way
    /// to 65 and 35. Half of 3 would round to 2 twice, so the second prize is held to the 1 that is
    /// left.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 360, 234, 126)]
    [InlineData(5, 50, 5, 2, 2)]
    [InlineData(3, 50, 3, 2, 1)]
    public void An_arenas_prizes_never_exceed_its_pool(int listedPool, float share, int pool, int first, int second)
    {
        var prizes = ClassicPrizes.OfArena(
            new() { EntryFee = 100, PrizePool = listedPool, FirstPrizePercent = share, SecondPrizePercent = share },
            (65, 35));
        Assert.Equal((pool, first, second), (prizes.Pool, prizes.First, prizes.Second));
    }

    /// <summary>
    /// The fee ids are 11 to 14 and the templates 1 to 4 for 10, 25, 50 and 250. Fee id 13
    /// therefore gives 50 even beside template 2; the unknown fee id 99 falls to template 2, which
    /// is 25.
    /// </summary>
    [Theory]
    [InlineData(13, 2, 10, 50)]
    [InlineData(99, 2, 10, 25)]
    [InlineData(99, 99, 50, 50)]
    [InlineData(99, 99, 77, 250)]
    [InlineData(13, 0, 0, 50)]
    public void A_stored_choice_is_found_by_fee_id_template_or_amount(int feeId, int template, int fee, int found)
    {
        var entries = new ClassicEntries();
        // The choice is restored before any list exists, so it has to be kept until Apply brings
        // the entries to match it against.
        entries.Restore(
            new LudoMivelClassicSceneState { Mode = 5, EntryFeeId = feeId, TemplateId = template, EntryFee = fee });
        entries.Apply(LudoMivelAAAGameModeEntryConfig.Empty("") with
        {
            DuelTemplates =
            [
                .. ((int[])[10, 25, 50, 250]).Select((amount, index) =>
                    new MatchTemplateEntry { EntryFee = amount, TemplateId = index + 1, EntryFeeId = index + 11 }),
            ],
        });
        Assert.Equal(found, entries.Selected?.EntryFee);
    }
}
