namespace LudoMivel.Operator;

/// <summary>What an app asks at its start: is its market closed, is its version too old?</summary>
public sealed class LaunchRules(Database database) : IArea
{
    public const string ClosePath = "operator/close", ReopenPath = "operator/reopen";
    public const string BlockPath = "operator/block-versions", UnblockPath = "operator/unblock-versions";

    const string Everywhere = "ALL", DownloadPath = "download/";

    static readonly string[] Markets = [Everywhere, "GM", "NG", "INTL"];

    public sealed record Closure(string Market, string Message);

    public sealed record Floor(string Market, int Minimum, string DownloadUrl, string Message);

    public void Map(Desk desk)
    {
        desk.Get("app/get-launch-config.php", Config, Access.Public);
        desk.Get(DownloadPath, HowToUpdate, Access.Public);
        desk.Post(ClosePath, Close, Access.Operator);
        desk.Post(ReopenPath, Reopen, Access.Operator);
        desk.Post(BlockPath, Block, Access.Operator);
        desk.Post(UnblockPath, Unblock, Access.Operator);
    }

    public IEnumerable<Section> Sections() =>
    [
        new("Closed for maintenance",
            Section.Table(database.All<Closure>($"SELECT * FROM closure ORDER BY market"),
                ("Market", closure => closure.Market), ("Message", closure => closure.Message),
                ("", closure => Section.Button("Reopen", ReopenPath, new { market = closure.Market }))),
            Section.Form("Close", ClosePath, Section.Choice("market", Markets),
                Section.Input("message", "Message (optional)", 40))),
        new("Blocked versions",
            Section.Table(database.All<Floor>($"SELECT * FROM version_floor ORDER BY market"),
                ("Market", floor => floor.Market), ("Lowest version code", floor => floor.Minimum),
                ("Update from", floor => floor.DownloadUrl), ("Message", floor => floor.Message),
                ("", floor => Section.Button("Unblock", UnblockPath, new { market = floor.Market }))),
            Section.Form("Block older versions", BlockPath, Section.Choice("market", Markets),
                Section.Input("minimum_version_code", "Lowest version code"),
                Section.Input("download_url", "Update address (optional)", 30),
                Section.Input("message", "Message (optional)", 30)))
    ];

    object Config(Ask ask)
    {
        var (country, version) = (ask.Text("country_code").ToUpperInvariant(), ask.Int("version_code", 0));
        var market = country is "GM" or "NG" ? country : "INTL";
        var closure = database.One<Closure>(
            $"SELECT * FROM closure WHERE market IN ({market}, {Everywhere}) ORDER BY market={Everywhere} LIMIT 1");
        var floor = database.One<Floor>(
            $"SELECT * FROM version_floor WHERE market IN ({market}, {Everywhere}) ORDER BY minimum DESC LIMIT 1");
        var isTooOld = version < floor?.Minimum;
        return new
        {
            app_channel = ask.Text("app_channel"),
            country_code = country,
            version_code = version,
            minimum_version_code = floor?.Minimum ?? 0,
            latest_version_code = Math.Max(version, floor?.Minimum ?? 0),
            force_update = isTooOld,
            update_available = isTooOld,
            maintenance = closure != null,
            download_url = floor is { DownloadUrl.Length: > 0 } ? floor.DownloadUrl : ask.Address + DownloadPath,
            message = closure?.Message ?? (isTooOld ? floor!.Message : "")
        };
    }

    object Close(Ask ask)
    {
        var message = MessageOr(ask, "LudoMivel is closed for maintenance. Please try again soon.");
        database.Run($"INSERT OR REPLACE INTO closure VALUES({MarketOf(ask)}, {message})");
        return new { message = "Closed. Apps that run already play on." };
    }

    object Reopen(Ask ask)
    {
        database.Run($"DELETE FROM closure WHERE market={MarketOf(ask)}");
        return new { message = "Reopened." };
    }

    object Block(Ask ask)
    {
        ask.Needed("minimum_version_code");
        var (minimum, address) = (ask.Int("minimum_version_code", least: 1), ask.Text("download_url"));
        if (address != "" && Engine.WebAddress.Parse(address) is null)
            throw Refusal.Invalid("The update address must begin with https:// or http://.");
        var message = MessageOr(ask, "This version of LudoMivel is too old. Please update to continue.");
        database.Run($"INSERT OR REPLACE INTO version_floor VALUES({MarketOf(ask)}, {minimum}, {address}, {message})");
        return new { message = $"Versions below {minimum} no longer start." };
    }

    object Unblock(Ask ask)
    {
        database.Run($"DELETE FROM version_floor WHERE market={MarketOf(ask)}");
        return new { message = "Unblocked." };
    }

    static Reply HowToUpdate(Ask ask)
    {
        var tongue = Tongue.Of(ask.Headers);
        var title = tongue.Say("Update LudoMivel", "Mettre à jour LudoMivel");
        var words = tongue.Say(
            "The local operator has no downloads. Start a newer build, or unblock this one on the operator's page.",
            "L'opérateur local ne propose aucun téléchargement. Lancez une version plus récente, "
            + "ou débloquez celle-ci sur la page de l'opérateur.");
        return WebPage.Of(tongue, title, Pieces.Hero(title, words, "Brand/mivelThinking"));
    }

    static string MarketOf(Ask ask) => ask.OneOf("market", Markets);

    static string MessageOr(Ask ask, string usual) => ask.Text("message") is { Length: > 0 } own ? own : usual;
}
