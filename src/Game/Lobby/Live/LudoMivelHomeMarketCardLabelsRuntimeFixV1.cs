/*
 * Rewrites labels on the home scene's cards to suit the player's country. A walk from the scene's
 * roots carries down which wording a named ancestor asked for and whether it is inside a cup card,
 * and labels there without such a name are judged by their present text. The walk is repeated for
 * a few seconds after enabling and after each scene load, since other code may write the labels
 * later. The country is read afresh on each walk.
 */
namespace LudoMivel.Game;

/// <summary>Words the mode cards for the player's market: the cup's name, its money, and the market's pill.</summary>
public sealed class LudoMivelHomeMarketCardLabelsRuntimeFixV1 : Component
{
    /// <summary>
    /// Thirty pauses of 0.15 seconds make at least 4.5 seconds of rewriting. Ten is the length of
    /// "RIDERO VAR", the longest text that ByWording knows, and must grow with a longer one.
    /// </summary>
    const int Passes = 30, LongestWording = 10;

    static readonly Wait Pause = Wait.RealSeconds(0.15f);

    /// <summary>
    /// The three texts are for GM, for NG and for elsewhere, in that order; then come the node
    /// names they belong to.
    /// </summary>
    static readonly Wording
        Market = new("GAMBIA", "NIGERIA", "INTL",
        [
            "DuelCardButtonLivePill", "DalasiCardButtonTodayPill", "ArenaCardButtonLivePill",
            "ClassicCardButtonLivePill", "LocalCupCardButtonTodayPill", "LocalCupTodayPill", "LocalCupLivePill",
        ]),
        Title = new("Ridero Var", "Duruz Evi", "Local Cup",
        [
            "DalasiCardButtonTitleText", "DalasiCardButtonTitle", "DalasiCardButtonLabel", "DalasiCardTitleText",
            "LocalCupCardTitleText", "LocalCupCardTitle", "LocalCupTitleText", "LocalCupTitle",
        ]),
        Money = new("DALASI", "NAIRA", "USD",
        [
            "DalasiCardButtonBottomPill", "DalasiCardButtonCurrencyPill", "DalasiCardButtonModePill",
            "DalasiCardButtonShortPill", "DalasiCardButtonSecondaryPill", "LocalCupBottomPill", "LocalCupCurrencyPill",
            "LocalCupShortPill",
        ]);

    static readonly Wording[] Wordings = [Market, Title, Money];

    Routine? applying;

    public static void Bootstrap() =>
        Resident.Ensure<LudoMivelHomeMarketCardLabelsRuntimeFixV1>(nameof(LudoMivelHomeMarketCardLabelsRuntimeFixV1));

    /// <summary>
    /// The scene may be loaded already, so a first run is started without waiting for the event.
    /// </summary>
    protected override void OnEnable()
    {
        App.Scenes.Loaded += Queue;
        Queue(null, default);
    }

    protected override void OnDisable()
    {
        App.Scenes.Loaded -= Queue;
        applying?.Stop();
    }

    static bool Has(Node node, string word) => node.Name.Contains(word, StringComparison.OrdinalIgnoreCase);

    static void Apply()
    {
        if (App.Scenes.Active is not { } scene || !scene.Name.Contains("Home", StringComparison.OrdinalIgnoreCase))
            return;
        var country = LudoMivelSession.CountryCode;
        foreach (var root in scene.Roots) Apply(root, country, named: null, onCup: false);
    }

    /// <summary>
    /// Both arguments pass by value, so a node's name affects what lies below it and not its
    /// siblings. With country GM, a label under "DalasiCardButtonBottomPill" gets "DALASI" whatever
    /// its own name is.
    /// </summary>
    static void Apply(Node node, string country, Wording? named, bool onCup)
    {
        // A listed name on the node itself overrides the wording inherited from above.
        foreach (var wording in Wordings)
            if (wording.Names.Contains(node.Name)) named = wording;
        onCup = onCup || Has(node, "DalasiCard") || Has(node, "LocalCup");
        // A label with no named ancestor is touched only inside a cup card, and only if its text
        // is one of the known words.
        if ((onCup || named is not null) && node.Get<Label>() is { } label && (named ?? ByWording(label)) is { } words)
            label.Text = words.In(country);
        foreach (var child in node.Children) Apply(child, country, named, onCup);
    }

    static Wording? ByWording(Label label)
    {
        var text = label.Text.AsSpan().Trim();
        // Longer text cannot match, and leaving here also keeps the stack buffer to ten chars.
        if (text.Length > LongestWording) return null;
        Span<char> upper = stackalloc char[text.Length];
        text.ToUpperInvariant(upper);
        // A title broken over two lines, such as "Ridero\nVar", is still recognized.
        upper.Replace('\n', ' ');
        // Country words count only when the node's name speaks of a pill, country or market, so
        // the same word elsewhere in a card is left alone.
        return upper switch
        {
            "LOCAL CUP" or "RIDERO VAR" or "DURUZ EVI" or "MIVEL CUP" => Title,
            "DALASI" or "NAIRA" or "MIVEL" => Money,
            "GAMBIA" or "NIGERIA" or "INTL"
                when Has(label.Node, "Pill") || Has(label.Node, "Country") || Has(label.Node, "Market") => Market,
            _ => null,
        };
    }

    /// <summary>The lobby dresses its cards over its first seconds, and the country may come with the wallet.</summary>
    static IEnumerator ApplyForAWhile()
    {
        // Each pass writes twice, a frame apart, to cover labels that are set again in between.
        for (var pass = 0; pass < Passes; pass++)
        {
            Apply();
            yield return null;
            Apply();
            yield return Pause;
        }
    }

    /// <summary>
    /// Stops the running walk first, so that quick scene loads restart the count instead of adding
    /// a second routine.
    /// </summary>
    void Queue(Scene? scene, SceneMode mode)
    {
        applying?.Stop();
        applying = Run(ApplyForAWhile());
    }

    sealed class Wording(string gambia, string nigeria, string elsewhere, string[] names)
    {
        /// <summary>
        /// Node names match in whatever case, while the country code below must be exactly "GM" or
        /// "NG".
        /// </summary>
        public HashSet<string> Names { get; } = new(names, StringComparer.OrdinalIgnoreCase);

        public string In(string country) => country switch { "GM" => gambia, "NG" => nigeria, _ => elsewhere };
    }
}
