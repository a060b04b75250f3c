/*
 * Runs everything around the rows of a shop panel: loading and empty messages, retry buttons, the
 * coin figure and the scroll position. Nodes are looked up by name under the binder on each call,
 * and a missing one is skipped. The central choice is whether the page has authored slots, which
 * are hidden and reused, or rows copied from templates, which are destroyed and built again.
 */
namespace LudoMivel.Game;

/// <summary>All around a shop's rows: titles, empty and loading states, retry buttons and the coin figure.</summary>
sealed partial class ShopChrome(LudoMivelAAAMivelShopPanelBackendBinder binder)
{
    public const string CoinsValue = "MivelShopWyvornCoinsValue", FunctionalRoot = "MivelShopFunctionalRoot";

    const string Loading = "Loading MivelShop...";

    /// <summary>
    /// The containers at which the climb in EnsureContentAncestorsActive ends.
    /// </summary>
    static readonly string[] Containers =
        [ShopSection.Packs.Card, ShopSection.Offers.Card, "Content", "MivelShopHighVisPanel", "MivelShopPanel"];

    public bool IsFunctional => HasFunctionalLayout(binder.Node);

    static bool MayRebuild => !LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly;

    public Node? Named(string name) => binder.Node.MaybeBelow(name);

    /// <summary>One page with authored slots; else rows are copied from templates.</summary>
    public static bool HasFunctionalLayout(Node? panel) =>
        panel?.MaybeBelow(FunctionalRoot) is not null && panel.MaybeBelow(ShopSection.Packs.SlotList) is not null;

    public static ScrollView? OuterScroll(Node? panel)
    {
        // The scroll view at a known name comes first. After that the one whose content holds the
        // packs is preferred, then the first found, and null if there is none.
        if ((panel?.MaybeBelow("Inner")?.MaybeChild("Scroll") ?? panel?.MaybeBelow("Scroll"))?.Get<ScrollView>()
            is { } named) return named;
        var all = panel?.AllBelow<ScrollView>(inactive: true) ?? [];
        return all.Find(scroll => scroll.Content?.Node.FirstBelow(ShopSection.Packs.SlotList, ShopSection.Packs.Card)
            is not null) ?? all.FirstOrDefault();
    }

    public static void SetText(Node? node, string text)
    {
        if (node?.Get<Label>() is not { } label) return;
        label.Text = text;
        // An authored page has chosen its own type.
        if (node.GetAbove<LudoMivelMivelShopFreshLayoutMarker>(inactive: true) is null)
            LudoMivelAAATextEmojiSupport.Apply(label);
    }

    public static void EnsureContentAncestorsActive(Node? node)
    {
        // Switches on the node and its parents up to and including the first named container, so a
        // panel above it that is hidden stays hidden. Without such a container the climb goes on
        // to the root.
        for (; node is not null; node = Containers.Contains(node.Name) ? null : node.Parent) node.Active = true;
    }

    public void RemoveOwnedButtonListeners()
    {
        // Takes off only this binder's Refresh; other listeners on the buttons remain.
        foreach (var section in ShopSection.Both) RetryOf(section)?.Clicked.Remove(binder.Refresh);
    }

    public void SetRetryVisible(bool isVisible)
    {
        foreach (var section in ShopSection.Both) RetryOf(section)?.Node.Active = isVisible;
    }

    /// <summary>A list that could not be read is not an empty one.</summary>
    public void ShowFailure(ShopSection section)
    {
        ShowEmpty(section, LudoMivelSession.HasAuthToken ? ShopWords.NotLoaded : "Sign in to use MivelShop.");
        RetryOf(section)?.Node.Active = true;
        // The button may not have been wired yet, and AddOnce makes a repeated failure harmless.
        RetryOf(section)?.Clicked.AddOnce(binder.Refresh);
    }

    /// <param name="message">None hides it.</param>
    public void ShowEmpty(ShopSection section, string? message)
    {
        // Creates the message node on first use, inside the slot list; where there is no such
        // list, nothing is made.
        if (Named(section.EmptyState) is null)
            EnsureEmptyState(Named(section.SlotList), section, section.EmptyHeight, 16);
        Named(section.EmptyState)?.Active = message is not null;
        // Hiding leaves the old text in place, as the next message overwrites it.
        if (message is not null) Named(section.EmptyState)?.Get<Label>()?.Text = message;
    }

    public void ShowCards()
    {
        foreach (var section in ShopSection.Both) Named(section.Card)?.Active = true;
    }

    public void ApplyLoadingPlaceholders()
    {
        // A fresh page whose slots can't be found is left untouched.
        if (binder.IsFreshAuthoredRuntime && !IsFunctional) return;
        // Slots survive on a functional page that is either fresh or bound to its scene hierarchy;
        // on other pages rows are destroyed if rebuilding is allowed.
        var keepsSlots = IsFunctional && (binder.IsFreshAuthoredRuntime || !MayRebuild);
        foreach (var section in ShopSection.Both)
        {
            var list = Named(section.SlotList);
            if (keepsSlots)
            {
                EnsureContentAncestorsActive(list);
                // Hides the slots so that no old offer or pack shows while loading; the slots
                // themselves are filled again later.
                foreach (var slot in section.RowsIn(list)) slot.Active = false;
            }
            else if (MayRebuild) section.DestroyRowsIn(list);
            ShowEmpty(section, Loading);
        }
        if (!keepsSlots) return;
        ShowCards();
        SetFunctionalWyvornCoinsMessage("Loading...");
        ClampFreshAuthoredScrollOffset();
    }

    public void PrepareFunctionalOffersForBackend()
    {
        ShowCards();
        if (Named(ShopSection.Offers.SlotList) is not { } list) return;
        list.Active = true;
        // A fresh page keeps its slots and gets no loading text here.
        if (binder.IsFreshAuthoredRuntime) return;
        if (MayRebuild) ShopSection.Offers.DestroyRowsIn(list);
        ShowEmpty(ShopSection.Offers, Loading);
    }

    public void SetFunctionalWyvornCoinsMessage(string message)
    {
        if (IsFunctional) Named(CoinsValue)?.Get<Label>()?.Text = message;
    }

    public void ApplyFunctionalWalletDisplay()
    {
        // Without a known coin figure the earlier text stays.
        if (!IsFunctional || binder.WalletSnapshot?.WyvornCoins is not { Length: > 0 } coins) return;
        var isMarked = binder.Get<LudoMivelMivelShopFreshLayoutMarker>() is not null;
        // On a marked page "500 WC" loses its unit here and gains the other below, giving "500
        // MVC". Elsewhere "500 WC" stays and a bare "500" becomes "500 WC".
        if (isMarked && coins.Word().EndsWith("wc")) coins = coins[..^2].TrimEnd();
        if (!coins.Word().EndsWith("mvc") && !coins.Word().EndsWith("wc")) coins += isMarked ? " MVC" : " WC";
        SetFunctionalWyvornCoinsMessage(coins);
        TellOlderPanel(coins);
    }

    public void ClampFreshAuthoredScrollOffset()
    {
        if (!binder.IsFreshAuthoredRuntime
            || OuterScroll(binder.Node) is not { } scroll) return;
        scroll.Horizontal = false;
        scroll.Stop();
        // Only the sideways offset is reset, so the player keeps the vertical position in the
        // list.
        if (scroll.Content is { } content) content.Position = content.Position with { X = 0 };
    }

    static void EnsureEmptyState(Node? list, ShopSection section, float height, float size)
    {
        // An existing node is kept with its current text and visibility.
        if (list is null || list.MaybeChild(section.EmptyState) is not null) return;
        list.Item(section.EmptyState).Hidden().FixedHeight(height)
            .Write(section.Nothing, size, Font.Bold, Color.White.WithAlpha(0.55f)).Wrap = true;
    }

    Button? RetryOf(ShopSection section) => Named(section.RetryButton)?.Get<Button>();
}
