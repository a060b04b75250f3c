namespace LudoMivel.Game;

/// <summary>
/// Every purchase from the wallet goes through here, one at a time. Until a definite answer comes it is repeated under
/// its one request id, whatever becomes of its page or of the app, and then the player is told.
/// </summary>
public sealed class DigitalOrders : Component
{
    public const string OutcomePath = "wallet/order-outcome.php";
    public const string Busy = "Purchase already processing.";
    public const string InDoubt = "No answer yet. We are checking your order, and you will not be charged twice.";
    public const string Unconfirmed =
        "We could not confirm your last order. Check your History before you order again.";

    const float Patience = 45, Pause = 4;

    /// <summary>An order that never arrived must not be carried out long after the player gave it.</summary>
    static readonly TimeSpan Life = TimeSpan.FromMinutes(15);

    OpenOrder? open;
    bool isUnanswered;

    public static DigitalOrders Instance => Resident.Ensure<DigitalOrders>(nameof(DigitalOrders));

    public bool IsBusy => open is not null;

    /// <summary>The open order went unanswered once, or was left over by an earlier start.</summary>
    public bool IsInDoubt => IsBusy && isUnanswered;

    public static void Bootstrap() => _ = Instance;

    public static string NewRequestId(string prefix) => prefix + Guid.NewGuid().ToString("N");

    /// <param name="body">Holds the request id.</param>
    /// <param name="answered">Called once with a definite answer, unless its page is gone; a toast then tells.</param>
    /// <returns>False, and nothing sent, while another order is open.</returns>
    public bool Place(Component page, string path, string body, string requestId,
        Action<LudoMivelBackendResult> answered)
    {
        if (IsBusy) return false;
        open = new(LudoMivelSession.UserId, path, body, requestId, App.Clock.UtcNow.Ticks);
        open.Keep();
        Run(Follow(open, page, answered));
        return true;
    }

    protected override void OnStart() => Run(Resume());

    static bool IsDefinite(HttpCall call, bool isFirst) => call.Status switch
    {
        501 => isFirst,
        // The backend's own no is an answer, but says nothing of an earlier attempt either.
        408 or >= 500 => isFirst && IsRefusal(ReplyRow.Of(call.Text)),
        0 => false,
        // It says nothing of an earlier attempt.
        401 or 429 => isFirst,
        >= 400 => true,
        _ => ReplyRow.Of(call.Text).Exists,
    };

    static bool IsRefusal(ReplyRow reply) => reply.Text("success").Word() == "false";

    static HttpCall Send(OpenOrder order)
    {
        var config = LudoMivelBackendConfig.Load();
        return DirectPost.Send(order.Path, HttpBody.Json(order.Body), Patience, LudoMivelSession.AuthToken,
            ("Accept", "application/json"), ("Idempotency-Key", order.RequestId), DirectPost.UserHeader,
            ("X-Country-Code", LudoMivelSession.CountryCode), ("X-App-Channel", config.appChannel),
            ("X-App-Version", config.appVersion));
    }

    /// <summary>Answered like the order itself, but never carries it out.</summary>
    static HttpCall AskAbout(OpenOrder order) =>
        DirectPost.Get($"{OutcomePath}?client_request_id={Uri.EscapeDataString(order.RequestId)}", Patience);

    IEnumerator Resume()
    {
        var pause = Wait.RealSeconds(1);
        for (var user = 0; ; user = HomeLobby.Current is null ? 0 : user)
        {
            yield return pause;
            if (HomeLobby.Current is null || user != 0 || IsBusy) continue;
            user = LudoMivelSession.UserId;
            if (OpenOrder.Of(user) is { } left) yield return Follow(open = left, null, null);
        }
    }

    IEnumerator Follow(OpenOrder order, Component? page, Action<LudoMivelBackendResult>? answered)
    {
        isUnanswered = page is null;
        for (var isFirst = page is not null; LudoMivelSession.UserId == order.User; isFirst = false)
        {
            var isOld = App.Clock.UtcNow - new DateTime(order.PlacedAt) > Life;
            var call = isOld ? AskAbout(order) : Send(order);
            yield return call;
            // The next player is not told of it; its own hears when back.
            if (LudoMivelSession.UserId != order.User) break;
            if (isOld && call.Status is (404 or 405 or 501))
            {
                Close(Unconfirmed);
                yield break;
            }
            if (!IsDefinite(call, isFirst))
            {
                if (isFirst) HomeLobby.Tell(InDoubt);
                isUnanswered = true;
                yield return Wait.RealSeconds(Pause);
                continue;
            }
            var (reply, isSeen) = (ReplyRow.Of(call.Text), page != null && page.Node.IsShown);
            Close(isSeen ? null : reply.Message.Or(
                call.Success && reply.Flag("success") ? "Purchase successful."
                    : "Your last order did not go through."));
            if (page != null) answered!(new(call.Success, call.Status, call.Text, call.Error ?? ""));
            yield break;
        }
        open = null;
    }

    void Close(string? news)
    {
        open?.Forget();
        open = null;
        PlayerMoney.Moved();
        if (news is not null) HomeLobby.Tell(news);
    }
}
