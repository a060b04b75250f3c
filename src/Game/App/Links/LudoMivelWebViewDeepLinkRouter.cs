namespace LudoMivel.Game;

/// <summary>
/// Takes the app's own links, from pages and from outside. News is told at once; a link to a screen waits until the
/// player can be taken there.
/// </summary>
public sealed class LudoMivelWebViewDeepLinkRouter : Component
{
    public const string Scheme = "ludomivel";

    const float RepeatSeconds = 1.5f, LookEvery = 0.25f;

    static readonly PerRun<LudoMivelWebViewDeepLinkRouter?> instance = new(() => null);
    static readonly PerRun<Action?> profileListeners = new(() => null);
    static readonly PerRun<Action<bool>?> checkoutListeners = new(() => null);
    static readonly PerRun<Action<string>?> linkListeners = new(() => null);

    static readonly Dictionary<string, Action> News = new()
    {
        ["payment-complete"] = () => Tell(checkoutListeners.Value, listener => listener(true)),
        ["payment-cancelled"] = () => Tell(checkoutListeners.Value, listener => listener(false)),
        ["profile-complete"] = () => Tell(profileListeners.Value, listener => listener()),
        ["return"] = () => { },
    };

    string lastHandledUrl = "";
    double lastHandledAt = -100;
    Routine? waiting;

    public static event Action? ProfileCompletionReturned
    {
        add => profileListeners.Value += value;
        remove => profileListeners.Value -= value;
    }

    /// <summary>Whether the checkout was completed, as its page says. Only the backend knows of money.</summary>
    public static event Action<bool>? PaymentCheckoutReturned
    {
        add => checkoutListeners.Value += value;
        remove => checkoutListeners.Value -= value;
    }

    /// <summary>With the link's host.</summary>
    public static event Action<string>? DeepLinkHandled
    {
        add => linkListeners.Value += value;
        remove => linkListeners.Value -= value;
    }

    static LudoMivelWebViewDeepLinkRouter Instance =>
        Resident.Ensure<LudoMivelWebViewDeepLinkRouter>(nameof(LudoMivelWebViewDeepLinkRouter));

    public static void Bootstrap() => _ = Instance;

    /// <summary>The link when it is one of ours, else null.</summary>
    public static Uri? Parse(string? text) =>
        Uri.TryCreate(text?.Trim(), UriKind.Absolute, out var link) && link.Scheme == Scheme ? link : null;

    /// <summary>True also for a repeat, and for a link that now waits. Two hosts have listeners of their own.</summary>
    public static bool TryHandle(string? rawUrl, string source) =>
        Parse(rawUrl) is { } link && link.Host.Word() is not ("auth" or "affiliate") && Instance.Handle(link, source);

    protected override void OnWake()
    {
        if (instance.Value != null) Node.Destroy();
        else (instance.Value = this).Node.KeepAcrossLoads();
    }

    protected override void OnEnable() => App.Device.Links.Arrived += Arrive;

    protected override void OnDisable() => App.Device.Links.Arrived -= Arrive;

    protected override void OnStart() => TryHandle(App.Device.Links.Latest, "start");

    static void Arrive(string link)
    {
        // As on a phone, a link brings the app itself to the front, but not over a checkout: anybody can send one.
        if (Parse(link) is not null && PageView.Current is { IsLegalText: true } text) text.Close();
        TryHandle(link, "activation");
    }

    bool Handle(Uri link, string source)
    {
        var host = link.Host.Word();
        if (IsRepeat(link)) return true;
        if (News.TryGetValue(host, out var tell))
        {
            // Nobody has come back from a page that is still open.
            if (PageView.Current is not null) return true;
            tell();
            Announce(link, source);
            return true;
        }
        if (!LinkTargets.ByHost.TryGetValue(host, out var target))
        {
            Log.Warning($"[WebViewDeepLink] Unsupported host: {host}");
            return false;
        }
        if (target.Scene is { } scene && !App.Scenes.CanLoad(scene))
        {
            Log.Error($"[WebViewDeepLink] Scene is not in Build Settings: {scene}");
            return false;
        }
        waiting?.Stop();
        waiting = Run(Reach(target, link, source));
        return true;
    }

    /// <summary>At once where that is possible. Only the newest link waits.</summary>
    IEnumerator Reach(LinkTarget target, Uri link, string source)
    {
        while (!target.IsWithinReach)
        {
            target.Approach();
            yield return Wait.RealSeconds(LookEvery);
        }
        target.Open(link);
        Announce(link, source);
    }

    bool IsRepeat(Uri link) => App.Clock.RealTime - lastHandledAt < RepeatSeconds
        && link.AbsoluteUri.Equals(lastHandledUrl, StringComparison.OrdinalIgnoreCase);

    void Announce(Uri link, string source)
    {
        var host = link.Host.Word();
        (lastHandledUrl, lastHandledAt) = (link.AbsoluteUri, App.Clock.RealTime);
        Log.Info($"[WebViewDeepLink] {host} via {source}");
        Tell(linkListeners.Value, listener => listener(host));
    }

    /// <summary>A listener that fails does not keep the news from the next.</summary>
    static void Tell<T>(T? listeners, Action<T> call) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener);
            }
            catch (Exception error)
            {
                Log.Error("[WebViewDeepLink] A listener failed", error);
            }
        }
    }
}
