using LudoMivel.Engine;

namespace LudoMivel.Operator;

/// <summary>The devices that take push messages. A device is its last player's, while they are signed in.</summary>
public sealed class Pushes(Database database, Players players, Sessions sessions, PushLine line) : IArea
{
    public void Map(Desk desk) => desk.Post("notifications/register-token.php", ask =>
    {
        database.Run($"""
            REPLACE INTO push_token(token, player_id, muted)
            VALUES({ask.Needed("fcm_token")}, {ask.Player.Id}, {ask.Text("muted")})
            """);
        // The app registers again when its player changes the language.
        if (ask.Text("language_code") is var language && SignInStart.Languages.Contains(language))
            players.SetLanguage(ask.Player, language);
        return new { message = "Registered." };
    });

    /// <summary>Those who had the device before do not get it back.</summary>
    public void Forget(Player player) => database.Run($"""
        DELETE FROM push_token AS old
        WHERE id<=(SELECT id FROM push_token WHERE player_id={player.Id} AND token=old.token)
        """);

    public void Send(int playerId, int notificationId, Notice notice)
    {
        var tokens = database.All<string>($"""
            SELECT token FROM push_token AS own
            WHERE player_id={playerId} AND id=(SELECT max(id) FROM push_token WHERE token=own.token)
              AND NOT ','||muted||',' LIKE {$"%,{notice.Preference},%"}
            """);
        if (tokens is [] || sessions.Of(players.WithId(playerId)) is []) return;
        var data = new Dictionary<string, string>(notice.Payload) { ["notification_id"] = $"{notificationId}" };
        foreach (var (key, value) in notice.Fields()) data[key] = value;
        var message = new PushMessage(notice.Title, notice.Message, data);
        foreach (var token in tokens) line.Send(token, message, notice.IsTapped);
    }
}
