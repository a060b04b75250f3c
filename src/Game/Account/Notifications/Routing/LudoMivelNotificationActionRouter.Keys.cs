/*
 * Reduces a notification's action, target, link, type and category to one action key, and picks
 * out the address of an update. ResolveActionKey looks for an update first, then for a deposit,
 * then takes the first field that gives a key. NormalizeActionKey and ResolveDeepLink ask
 * NoticeRoute for known names and paths, and FirstFitting searches the two word tables. Each
 * update address, wherever it was found, has to pass ValidateUpdateUrl.
 */
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

// From all that a notification says to one key. Everywhere the first rule that fits decides.
public sealed partial class LudoMivelNotificationActionRouter
{
    const string Scheme = "ludomivel://";

    // "+" joins words that must all occur, "|" those of which one is enough.
    static readonly (string Words, string Key)[] WordPairs =
    [
        ("deposit+offer", "deposit_offer"), ("coin+pack", "mivelshop_coins"), ("gift+card", "gift_card"),
        ("global+combat", "global_combat"), ("local+cup", "local_cup"), ("game+history", "game_history"),
        ("notification+detail", Detail), ("match", "match_result"),
    ];

    /// <summary>
    /// Narrow rules stand before the wide ones that would swallow them: type match_result with
    /// category duel fits its own rule before duel|match, and a deposit offer comes before deposit.
    /// </summary>
    static readonly (string Words, string Key)[] Subjects =
    [
        ("deposit+offer", "deposit_offer"), ("deposit", "deposit"),
        ("coin pack|coin_pack|coinpack|mivelshop_coins", "mivelshop_coins"), ("gift card|gift_card", "gift_card"),
        ("airtime|topup", "airtime_data"), ("withdraw", "withdraw"), ("wallet", "wallet"), ("reward|bonus", "rewards"),
        ("profile|kyc|account", "profile"), ("legal|privacy|terms", "legal"),
        ("responsible|reality check|self exclusion", "responsible_play"), ("maintenance", "maintenance"),
        ("ticket|support", "tickets"), ("match result|match_result", "match_result"),
        ("game history|game_history", "game_history"), ("transaction", "transaction_history"),
        ("local cup|local_cup|dalasi", "local_cup"), ("global combat|global_combat|tournament", "global_combat"),
        ("arena", "arena"), ("duel|match", "duel"), ("refer", "referral"), ("offer|shop", "mivelshop_offers"),
    ];

    public static string ResolveActionKey(LudoMivelAAANotificationItem? item)
    {
        if (item is null) return None;
        var said = (item.action_type ?? item.action).Word();
        if (said is Update or "update_app") return ResolveUpdateUrl(item) is null ? None : Update;
        if (said is "show_message" or "" && item.title.Word().Contains("update") && ResolveUpdateUrl(item) is not null)
            return Update;
        string[] actions = [NormalizeActionKey(item.action_type), NormalizeActionKey(item.action)];
        // The order is the ranking: type and category decide only when panel, link and both
        // actions give nothing.
        string[] others =
        [
            NormalizeActionKey(item.target_panel), ResolveDeepLink(item.deep_link), .. actions,
            InferFromCategory(item.type, item.category),
        ];
        // A deposit named by an action beats even the target panel: action deposit with panel
        // wallet gives deposit.
        return Array.Find(actions, key => key is "deposit" or "deposit_offer")
            ?? Array.Find(others, key => key != "") ?? None;
    }

    public static string NormalizeActionKey(string? raw)
    {
        var key = raw.Word().Replace('-', '_').Replace(' ', '_');
        // The text open gift-card has become open_gift_card; if no route has that name, it holds
        // both gift and card and gives gift_card. A text that fits nothing is returned as it is.
        return key is "view" or None or "unknown" or "show_message"
            ? Detail
            : NoticeRoute.Named(key)?.Key ?? FirstFitting(WordPairs, key) ?? key;
    }

    public static string ResolveDeepLink(string? link)
    {
        var path = link.Word();
        return NoticeRoute.AtPath((path.StartsWith(Scheme) ? path[Scheme.Length..] : path).Trim('/'))?.Key ?? "";
    }

    public static string InferFromCategory(string? type, string? category) =>
        FirstFitting(Subjects, $"{type} {category}".Word()) ?? "";

    /// <summary>An address in a field of its own is final; only without one is the text searched.</summary>
    public static string? ResolveUpdateUrl(LudoMivelAAANotificationItem item)
    {
        if (item.action_payload?.url is var url && !url.IsBlank()) return ValidateUpdateUrl(url);
        if (item.deep_link.Word().StartsWith("https://")) return ValidateUpdateUrl(item.deep_link);
        // The pattern runs on to the next space, quote or angle bracket and so takes in the full
        // stop of a sentence, which is trimmed before the check.
        return Address().Matches($"{item.detail_message} {item.subtitle}")
            .Select(found => ValidateUpdateUrl(found.Value.TrimEnd('.', ',', ')', ']')))
            .FirstOrDefault(valid => valid is not null);
    }

    /// <summary>An update comes from our own download pages or our page in the app store, and nowhere else.</summary>
    public static string? ValidateUpdateUrl(string? text)
    {
        // Line breaks are looked for before Trim would remove them at the ends. A null text is an
        // empty span here and then fails TryCreate.
        if (text.AsSpan().ContainsAny('\\', '\r', '\n') || !Uri.TryCreate(text?.Trim(), UriKind.Absolute, out var uri)
            || uri is not { Scheme: "https", UserInfo: "", IsDefaultPort: true }) return null;
        var (sites, path) = (Sites.Current, uri.AbsolutePath);
        // The closing slash matters: /download/app passes and /downloads does not.
        var isOurs = IsOn(sites.web)
            && (path == "/download" || path.StartsWith("/download/", StringComparison.Ordinal));
        return isOurs || (IsOn(sites.appStore) && sites.appStorePaths.Contains(path)) ? uri.AbsoluteUri : null;

        bool IsOn(string domain) => uri.Host.SameAs(domain) || uri.Host.SameAs("www." + domain);
    }

    /// <summary>
    /// With no fitting rule Find gives a default pair, whose Key is null, so callers can go on with
    /// ??.
    /// </summary>
    static string? FirstFitting((string Words, string Key)[] rules, string text) =>
        Array.Find(rules, rule => rule.Words.Split('|').Any(words => words.Split('+').All(text.Contains))).Key;

    [GeneratedRegex("""https://[^\s<>"']+""", RegexOptions.IgnoreCase)]
    private static partial Regex Address();
}
