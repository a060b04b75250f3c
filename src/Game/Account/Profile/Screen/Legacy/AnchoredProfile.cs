/*
 * Rearranges an already built profile main screen so that it fits the screen without a list,
 * placing nodes by shares of their parents. Apply first finds the scroll's content, then runs the
 * tables of places through Put, spreads the stats and rows by index, and moves the identity card's
 * title out above the card. Nodes are found by name and missing ones are skipped. Apply can be
 * called repeatedly, since positions are set outright and the title is moved just once.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Places the profile's main screen by shares of the screen. The prototype's page replaced it; shown in
/// "Legacy.Profile.Anchored".
/// </summary>
sealed class AnchoredProfile(Node panel)
{
    /// <summary>
    /// Given to the moved title and looked up again by Account, so both must use this one name.
    /// </summary>
    const string Heading = "ProfilePolishAccountHeading";

    static readonly Color Gold = Color.Hex("#FFD860"), Title = Color.Hex("#F1F6FF"), Sub = Color.Hex("#A6BCD8");

    /// <summary>
    /// X and Y give the lower left corner as shares of the node's own parent, with Y growing
    /// upwards: the hero ends at 0.6 + 0.235 = 0.835, just under the header at 0.845. A Size of 0
    /// leaves the text's style alone.
    /// </summary>
    static readonly Place[] Page =
    [
        new("ProfileV3Header", 0.005f, 0.845f, 0.99f, 0.13f),
        new("ProfileV3Heading", 0.18f, 0.07f, 0.64f, 0.87f),
        new("ProfileV3HeaderKicker", 0, 0.59f, 1, 0.24f, 23, Gold),
        new("ProfileV3HeaderTitle", 0, 0.08f, 1, 0.49f, 58, Title),
        new("ProfileV3BackButton", 0.005f, 0.3f, 0.12f, 0.44f, Stops: false),
        new("ProfileV3ShareButton", 0.875f, 0.3f, 0.12f, 0.44f, Stops: false),
        new("ProfileV3Hero", 0.015f, 0.6f, 0.97f, 0.235f),
        new("ProfileV3HeroHead", 0.035f, 0.48f, 0.93f, 0.47f),
        new("ProfileV3Avatar", 0, 0.1f, 0.2f, 0.82f, Stops: false),
        new("ProfileV3HeroCopy", 0.245f, 0.06f, 0.53f, 0.9f),
        new("ProfileV3VerifiedLabel", 0, 0.75f, 1, 0.22f, 24, Gold),
        new("ProfilePlayerName", 0, 0.33f, 1, 0.41f, 49, Title),
        new("ProfilePlayerSub", 0, 0, 1, 0.28f, 25, Sub),
        new("ProfileV3EditButton", 0.8f, 0.3f, 0.19f, 0.42f, Stops: false),
        new("ProfileV3HeroStats", 0.035f, 0.065f, 0.93f, 0.33f),
        new("ProfileV3IdentityCard", 0.015f, 0.085f, 0.97f, 0.445f),
    ];

    static readonly Place[]
        Stat = [new("Label", 0.09f, 0.58f, 0.82f, 0.28f, 23, Sub), new("Value", 0.09f, 0.08f, 0.82f, 0.48f, 42, Gold)],
        Copy =
        [
            new("Copy", 0.17f, 0.14f, 0.54f, 0.74f), new("Title", 0, 0.49f, 1, 0.48f, 35, Title),
            new("Sub", 0, 0, 1, 0.48f, 25, Sub),
        ],
        Account = [new(Heading, 0.025f, 0.54f, 0.95f, 0.04f, 29, Title)];

    /// <summary>
    /// Order matters in both arrays: stats go from left to right, rows from top to bottom.
    /// </summary>
    static readonly string[]
        Stats = ["ProfileStatMatches", "ProfileStat_Wins", "ProfileStatWinRate"],
        Rows = ["ProfileV3EmailRow", "ProfileV3PhoneRow", "ProfileV3KycRow", "ProfileCountryRow", "ProfileV3DeviceRow"];

    /// <summary>
    /// Keeps the warning to one for each spell without content; finding the content clears it, so a
    /// later loss warns again.
    /// </summary>
    bool warnedMissing;

    /// <summary>False while there is nothing to place.</summary>
    public bool Apply()
    {
        if (panel.MaybeBelow("ProfileV3MainScreen") is not { IsActive: true } main) return false;
        var content = ContentOf(main);
        if (content is null && !warnedMissing)
            Log.Warning("[Profile polish] Waiting for ProfileV3Scroll and its Content reference. Reopen ProfileScene "
                + "after compilation; existing account controls are retained.");
        warnedMissing = content is null;
        if (content is null) return false;

        main.AtShares(0.035f, 0.035f, 0.93f, 0.93f);
        // The content takes the whole of its parent, as the shares below are measured against it.
        content.PinnedAt(0, 0, 1, 1);
        Put(main, Page);
        // Starts at 0, 0.342 and 0.684; the last ends at 0.684 + 0.316 = 1, with gaps of 0.026.
        for (var i = 0; i < Stats.Length; i++) Put(main.MaybeBelow(Stats[i])?.PinnedAt(i * 0.342f, 0, 0.316f, 1), Stat);
        // The 4 is the last row's index, so the first row starts at 0.82 and ends at 1 while the
        // last sits at 0. A further row needs both the 4 and the shares changed.
        for (var i = 0; i < Rows.Length; i++)
            if (main.MaybeBelow(Rows[i]) is { } row) PutRow(row.PinnedAt(0, (4 - i) * 0.205f, 1, 0.18f));
        // Must come before Account is placed, which looks for the new name. On later calls the
        // card has no "Title" child left, and this does nothing.
        main.MaybeBelow("ProfileV3IdentityCard")?.MaybeChild("Title")?.MovedUnder(content).Name = Heading;
        Put(content, Account);
        // First among its siblings, a face is drawn behind the card's other children.
        foreach (var face in main.EachBelow<ProfileCardSurface>(inactive: true)) face.Node.MoveFirst();
        return true;
    }

    static Node? ContentOf(Node main)
    {
        var scroll = main.Maybe<ScrollView>("ProfileV3Scroll") ?? main.GetBelow<ScrollView>(inactive: true);
        // Fills in a missing Content reference only if exactly one node has that name; with none
        // or several it stays null and Apply gives up.
        if (scroll is { Content: null } && (scroll.Viewport ?? scroll.Box).Node.AllNamed("Content") is [var only])
            scroll.Content = only.Box;
        return scroll?.Content?.Node;
    }

    static void Put(Node? holder, Place[] places)
    {
        foreach (var (name, x, y, width, height, size, color, stops) in places)
        {
            if (holder?.MaybeBelow(name) is not { } node) continue;
            if (stops) node.PinnedAt(x, y, width, height);
            else node.AtShares(x, y, width, height);
            // The text may shrink to 74 percent of its size before it is cut with an ellipsis: 58
            // goes down to about 43.
            if (size > 0 && node.Get<Label>()?.SizedBetween(0.74f * size, size) is { } text)
                (text.Size, text.Color, text.Overflow) = (size, color, TextOverflow.Ellipsis);
        }
    }

    static void PutRow(Node row)
    {
        // The first match wins, so a child with "Icon" in its name is placed as an icon even if it
        // has a button. Other children stay where they are.
        foreach (var child in row.Children)
            if (child.Name == "Copy") Put(child, Copy);
            else if (child.Name.Contains("Icon")) child.AtShares(0.025f, 0.23f, 0.105f, 0.55f);
            else if (child.Get<Button>() is not null || child.Name.Contains("Action") || child.Name.Contains("Value"))
                foreach (var text in child.AtShares(0.73f, 0.27f, 0.24f, 0.46f).EachBelow<Label>(inactive: true))
                    text.SizedBetween(17, 23).Color = Title;
    }

    /// <param name="Stops">Its own row or column is switched off.</param>
    sealed record Place(
        string Name, float X, float Y, float Width, float Height, float Size = 0, Color Color = default,
        bool Stops = true);
}
