using System.Globalization;
using System.Security.Cryptography;
using static LudoMivel.Operator.BrowserLink;

namespace LudoMivel.Operator;

/// <summary>A browser shows a code and the app approves it. It then knows who the player is, no more.</summary>
public sealed class BrowserLinks(Database database, TimeProvider clock) : IArea
{
    public static readonly TimeSpan CodeLife = TimeSpan.FromMinutes(5), LinkLife = TimeSpan.FromDays(30);

    const string Scope = "identity_v1";
    const int MostWrongCodes = 10;

    DateTimeOffset Now => clock.GetUtcNow();

    public void Map(Desk desk)
    {
        desk.Post("device-link/inspect.php", ask => WithCode(ask, Inspect));
        desk.Post("device-link/approve.php", ask => WithCode(ask, link => Approve(ask, link)));
        desk.Post("device-link/deny.php", ask => WithCode(ask, Deny));
        desk.Post("device-link/list.php", List);
        desk.Post("device-link/revoke.php", Revoke);
    }

    public void Forget(Player player)
    {
        database.Run($"DELETE FROM browser_link WHERE player_id={player.Id}");
        database.Run($"DELETE FROM wrong_link_code WHERE player_id={player.Id}");
    }

    public void Tidy()
    {
        database.Run($"DELETE FROM browser_link WHERE expires_at<{Now}");
        database.Run($"DELETE FROM wrong_link_code WHERE at NOT BETWEEN {Now - CodeLife} AND {Now}");
    }

    public BrowserLink? Of(string cookie) => database.One<BrowserLink>(
        $"SELECT * FROM browser_link WHERE cookie_hash={Sessions.Hash(cookie)} AND expires_at>{Now}");

    /// <summary>Makes a new code, and gives the cookie by which its browser is known.</summary>
    public string Begin(string label)
    {
        var cookie = Players.NewToken();
        database.Run($"""
            INSERT INTO browser_link(cookie_hash, code, label, state, created_at, expires_at)
            VALUES({Sessions.Hash(cookie)}, {RandomNumberGenerator.GetHexString(20)}, {label}, {States.Waiting},
              {Now}, {Now + CodeLife})
            """);
        return cookie;
    }

    static Refusal Refuse(int status, string error, string message) =>
        new(status, error.ToUpperInvariant(), message) { More = new { ok = false, error } };

    static string Written(DateTimeOffset time) => time.ToString("yyyy-MM-dd HH:mm 'UTC'", CultureInfo.InvariantCulture);

    static object Inspect(BrowserLink link) => new
    {
        ok = true,
        confirmation_required = true,
        scope = Scope,
        browser_label = link.Label,
        expires_at = Written(link.ExpiresAt)
    };

    object WithCode(Ask ask, Func<BrowserLink, object> answer)
    {
        var (player, code) = (ask.Player.Id, ask.Text("approval_code"));
        if (database.One<int>($"""
            SELECT count(*) FROM wrong_link_code WHERE player_id={player} AND at BETWEEN {Now - CodeLife} AND {Now}
            """) >= MostWrongCodes)
            throw Refuse(429, "too_many_attempts", "Too many attempts. Please try again later.");
        if (database.One<BrowserLink>(
                $"SELECT * FROM browser_link WHERE code={code} AND state={States.Waiting} AND expires_at>{Now}")
            is { } link) return answer(link);
        database.Run($"INSERT INTO wrong_link_code VALUES({player}, {Now})");
        return Refuse(404, "code_invalid_or_expired", "This code expired or was already used.");
    }

    object Approve(Ask ask, BrowserLink link)
    {
        if (!ask.Flag("confirmed") || ask.Text("confirmed_scope") != Scope)
            throw Refuse(400, "explicit_confirmation_required", "Review the browser name before approving.");
        if (ask.Text("browser_label") != link.Label)
            throw Refuse(409, "browser_name_changed", "The browser name changed. Review the code again.");
        database.Run($"""
            UPDATE browser_link SET state={States.Linked}, player_id={ask.Player.Id}, expires_at={Now + LinkLife}
            WHERE id={link.Id}
            """);
        return new { ok = true, state = "approved" };
    }

    object Deny(BrowserLink link)
    {
        database.Run($"UPDATE browser_link SET state={States.Denied} WHERE id={link.Id}");
        return new { ok = true, denied = true };
    }

    object List(Ask ask) => new
    {
        ok = true,
        sessions = database.All<BrowserLink>($"""
            SELECT * FROM browser_link
            WHERE player_id={ask.Player.Id} AND state={States.Linked} AND expires_at>{Now} ORDER BY id DESC
            """).Select(link => new
        {
            id = link.Id,
            label = link.Label,
            created_at = Written(link.CreatedAt),
            expires_at = Written(link.ExpiresAt),
            revoked_at = ""
        })
    };

    object Revoke(Ask ask) => database.Run($"""
        UPDATE browser_link SET state={States.Revoked}
        WHERE id={ask.Int("browser_session_id")} AND player_id={ask.Player.Id}
        """) > 0
        ? new { ok = true, revoked = true }
        : throw Refuse(404, "browser_not_found", "This browser is no longer linked to your account.");
}
