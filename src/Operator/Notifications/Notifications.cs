using System.Globalization;

namespace LudoMivel.Operator;

/// <summary>Every player's notifications. Money tells of itself through <see cref="BookingNews"/>.</summary>
public sealed class Notifications(Database database, Limits limits, Pushes pushes, TimeProvider clock) : IArea
{
    public void Map(Desk desk)
    {
        desk.Get("notifications/get-notifications.php", ask => new
        {
            unread_count = Unread(ask.Player),
            notifications = database.All<Stored>($"""
                SELECT * FROM notification WHERE player_id={ask.Player.Id} ORDER BY id DESC
                LIMIT {ask.Int("limit", 1, 100, otherwise: 50)} OFFSET {ask.Int("offset", least: 0)}
                """).ConvertAll(Wire),
        });
        desk.Get("notifications/get-unread-count.php", ask => new { unread_count = Unread(ask.Player) });
        desk.Post("notifications/mark-read.php", ask => Changed(ask, $"""
            UPDATE notification SET is_read={!ask.Has("is_read") || ask.Flag("is_read")}
            WHERE id={ask.Int("notification_id")} AND player_id={ask.Player.Id}
            """));
        desk.Post("notifications/mark-all-read.php", ask =>
            Changed(ask, $"UPDATE notification SET is_read=1 WHERE player_id={ask.Player.Id} AND NOT is_read"));
        desk.Post("notifications/delete-notification.php", ask => Changed(ask,
            $"DELETE FROM notification WHERE id={ask.Int("notification_id")} AND player_id={ask.Player.Id}"));
    }

    /// <summary>Pushes only now, so that nothing goes out of a request that was rolled back.</summary>
    public void Turn() => database.Do(() =>
    {
        foreach (var stored in database.All<Stored>($"SELECT * FROM notification WHERE NOT is_pushed ORDER BY id"))
        {
            database.Run($"UPDATE notification SET is_pushed=1 WHERE id={stored.Id}");
            if (!stored.Told.IsOnlyListed) pushes.Send(stored.PlayerId, stored.Id, stored.Told);
        }
    });

    public void Forget(Player player) => database.Run($"DELETE FROM notification WHERE player_id={player.Id}");

    /// <summary>Puts it into the player's list and pushes it to their device; false when they may not get it.</summary>
    public bool Tell(Player player, Notice notice)
    {
        if (player.IsHouse || player.IsDeleted) return false;
        if (notice.IsPromotion && (limits.ChoicesOf(player.Id).MarketingOptOut || limits.IsResting(player.Id)))
            return false;
        database.Run($"""
            INSERT INTO notification(player_id, notice, created_at)
            VALUES({player.Id}, {Json.Write(notice)}, {clock.GetUtcNow()})
            """);
        return true;
    }

    /// <summary>Oldest first.</summary>
    public List<Notice> Of(Player player) =>
        database.All<Stored>($"SELECT * FROM notification WHERE player_id={player.Id} ORDER BY id")
            .ConvertAll(stored => stored.Told);

    public bool HasUnread(Player player, string title) => database.One<bool>($"""
        SELECT count(*) FROM notification WHERE player_id={player.Id} AND NOT is_read AND notice->>'Title'={title}
        """);

    public int Unread(Player player) =>
        database.One<int>($"SELECT count(*) FROM notification WHERE player_id={player.Id} AND NOT is_read");

    static Dictionary<string, object> Wire(Stored stored)
    {
        var notice = stored.Told;
        return new(notice.Fields().Select(field => KeyValuePair.Create(field.Key, (object)field.Value)))
        {
            ["id"] = stored.Id,
            ["is_read"] = stored.IsRead ? 1 : 0,
            ["created_at"] = stored.CreatedAt.UtcDateTime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
            ["payload"] = notice.Payload,
        };
    }

    object Changed(Ask ask, FormattableString change) =>
        new { updated = database.Run(change), unread_count = Unread(ask.Player) };

    sealed record Stored(int Id, int PlayerId, string Notice, DateTimeOffset CreatedAt, bool IsRead)
    {
        public Notice Told => Json.Read<Notice>(Notice);
    }
}
