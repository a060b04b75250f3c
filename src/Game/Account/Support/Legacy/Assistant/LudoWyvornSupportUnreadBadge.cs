/*
 * Keeps a badge showing how many support tickets are unread. OnEnable may ask for the count at
 * once and start Poll, which asks again after each wait; both go through RefreshNow, which starts
 * nothing while a request is still running. A count, fetched or set by hand, is applied by
 * SetUnreadCountManually.
 */
using static LudoMivel.Game.Legacy.LudoWyvornAiSupportAuth;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Counts the tickets with an answer not yet read. Notifications replaced it; shown in "Legacy.Support.Assistant".
/// </summary>
public sealed class LudoWyvornSupportUnreadBadge : Component
{
    public string unreadCountUrl = "support/unread-count.php";
    [MayBeEmpty] public Node? badgeRoot;
    [MayBeEmpty] public Label? badgeText;
    public bool refreshOnEnable = true, pollWhileEnabled = true, hideWhenZero = true;
    public float pollIntervalSeconds = 60;

    Routine? request;
    int currentUnreadCount;

    public int CurrentUnreadCount() => currentUnreadCount;

    public void RefreshNow()
    {
        if (IsActiveAndEnabled && request is not { Done: false }) request = Run(RefreshUnreadCount());
    }

    /// <summary>
    /// A count of 120 is stored as 120 but shown as "99+"; -3 is stored and shown as 0, and hides
    /// the badge while hideWhenZero is set.
    /// </summary>
    public void SetUnreadCountManually(int count)
    {
        currentUnreadCount = Math.Max(0, count);
        badgeText?.Text = count > 99 ? "99+" : $"{currentUnreadCount}";
        badgeRoot?.Active = !hideWhenZero || count > 0;
    }

    protected override void OnWake()
    {
        badgeRoot ??= Node.MaybeChild("UnreadBadge");
        badgeText ??= badgeRoot?.FirstText;
        SetUnreadCountManually(0);
    }

    protected override void OnEnable()
    {
        if (refreshOnEnable) RefreshNow();
        if (pollWhileEnabled) Run(Poll());
    }

    protected override void OnDisable() => StopAllRoutines();

    IEnumerator Poll()
    {
        while (true)
        {
            // The floor of 15 keeps a zero or negative interval from polling without pause: 5
            // waits 15, and 60 waits 60.
            yield return Wait.RealSeconds(Math.Max(15, pollIntervalSeconds));
            RefreshNow();
        }
    }

    IEnumerator RefreshUnreadCount()
    {
        if (!HasToken())
        {
            SetUnreadCountManually(0);
            yield break;
        }
        var call = DirectPost.Get(unreadCountUrl, timeout: 20, GetToken(), ("Accept", "application/json"));
        yield return call;
        // A failed request leaves the last count on the badge, while a missing token, above,
        // resets it to 0.
        if (call.Success && Json.Read<UnreadCountResponse>(call.Text) is { success: true } reply)
            SetUnreadCountManually(reply.unread_tickets);
        else Log.Warning($"[LudoWyvorn Support Badge] Unread count request failed: {call.Error} | code={call.Status}");
    }

    sealed record UnreadCountResponse(bool success, int unread_tickets);
}
