using System.Security.Cryptography;
using System.Text;
using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>Who brought each player in. The first word on it holds.</summary>
public sealed class Affiliates(Database database) : IArea
{
    const string AddPath = "operator/add-affiliate", TokenPath = "operator/install-token";

    public void Map(Desk desk)
    {
        desk.Post("affiliates/apply-code.php", ask => Attribute(ask.Player, Known(ask.Needed("affiliate_code", 256)),
            ask.Text("click_id", 256), ask.Text("source", 256), ask.Text("campaign", 256)));
        desk.Post("affiliates/redeem-install-token.php", Redeem);
        desk.Post(AddPath, Add, Access.Operator);
        desk.Post(TokenPath, ask =>
            new { message = "Copy this before the app starts: " + NewToken(ask.Needed("code")) },
            Access.Operator);
    }

    public void Forget(Player player)
    {
        database.Run($"DELETE FROM attribution WHERE player_id={player.Id}");
        database.Run($"DELETE FROM install_token WHERE player_id={player.Id}");
    }

    public IEnumerable<Section> Sections() =>
    [
        new("Affiliates",
            Section.Table(database.All<Brought>($"""
                    SELECT code, count(player_id) AS players FROM affiliate LEFT JOIN attribution USING(code)
                    GROUP BY code
                    """),
                ("Link", row => "ludomivel://affiliate?code=" + row.Code), ("Players", row => row.Players),
                ("", row => Section.Button("Make an install token", TokenPath, new { code = row.Code }))),
            Section.Form("Add", AddPath, Section.Input("code", "Code")))
    ];

    public string? CodeOf(Player player) =>
        database.One<string>($"SELECT code FROM attribution WHERE player_id={player.Id}");

    /// <summary>The text that a download page would put on the clipboard.</summary>
    public string NewToken(string code)
    {
        var token = Players.NewToken();
        database.Run($"INSERT INTO install_token(hash, code) VALUES({Hash(token)}, {Known(code)})");
        return "LMINSTALL1:" + token;
    }

    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    string Known(string code) => database.One<string>($"SELECT code FROM affiliate WHERE code={code}")
        ?? throw new Refusal(400, "INVALID_AFFILIATE_CODE", "This affiliate code does not exist.");

    object Add(Ask ask)
    {
        var code = LudoMivelAffiliateAttributionRuntime.NormalizeCode(ask.Needed("code", 40));
        if (code == "") throw Refusal.Invalid("A code has letters and digits.");
        database.Run($"INSERT OR IGNORE INTO affiliate VALUES({code})");
        return new { message = $"{code} is an affiliate." };
    }

    object Redeem(Ask ask)
    {
        var (hash, player) = (Hash(ask.Needed("install_token")), ask.Player);
        if (database.Run($"""
            UPDATE install_token SET player_id={player.Id}
            WHERE hash={hash} AND coalesce(player_id, {player.Id})={player.Id}
            """) == 0)
            throw new Refusal(400, "INVALID_INSTALL_TOKEN", "This install token is unknown or used.");
        return Attribute(player, database.One<string>($"SELECT code FROM install_token WHERE hash={hash}")!, "",
            "install", "");
    }

    object Attribute(Player player, string code, string clickId, string source, string campaign) => new
    {
        already_attributed = database.Run(
            $"INSERT OR IGNORE INTO attribution VALUES({player.Id}, {code}, {clickId}, {source}, {campaign})") == 0
    };

    sealed record Brought(string Code, int Players);
}
