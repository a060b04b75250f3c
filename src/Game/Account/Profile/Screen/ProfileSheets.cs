namespace LudoMivel.Game;

/// <summary>The layer over the profile page, which shows one sheet at a time.</summary>
sealed class ProfileSheets(Component owner)
{
    public const string Edit = "ProfileV3EditSheet", History = "ProfileV3HistorySheet", Share = "ProfileV3ShareSheet",
        Phone = "ProfileV3PhoneVerifySheet", LayerName = "ProfileV3SheetLayer";

    const float SlideSeconds = 0.22f;

    Routine? slide;

    Node? Layer => owner.Node.MaybeBelow(LayerName);

    IEnumerable<Node> All => Layer?.Children.Where(it => it.Name is Edit or History or Share or Phone) ?? [];

    /// <summary>False when this screen has no such sheet.</summary>
    public bool OpenLocalSheet(string name)
    {
        if (All.FirstOrDefault(sheet => sheet.Name == name) is not { } page) return false;
        PageWait.GiveUp();
        Layer!.Active = true;
        foreach (var sheet in All) sheet.Active = sheet == page;
        Slide(page, opening: true);
        return true;
    }

    /// <summary>At once; false when nothing was open.</summary>
    public bool Close()
    {
        if (Layer is not { Active: true } layer) return false;
        owner.Stop(slide);
        layer.Active = false;
        return true;
    }

    public void SlideOut(string name)
    {
        if (All.FirstOrDefault(sheet => sheet.Name == name && sheet.IsActive) is { } page) Slide(page, opening: false);
    }

    void Slide(Node page, bool opening)
    {
        owner.Stop(slide);
        slide = owner.Run(AnimateSheet(page, opening));
    }

    IEnumerator AnimateSheet(Node page, bool opening)
    {
        var (layer, width) = (page.Parent!, Math.Max(App.Screen.Width, 1080));
        for (var t = 0f; t < 1;)
        {
            t = Math.Min(1, t + App.Clock.UnscaledStep / SlideSeconds);
            var gone = Ease.OutWithin(t);
            page.Box.Position = new(width * (opening ? 1 - gone : gone), 0);
            layer.Get<FadeGroup>()?.Alpha = opening ? 0.75f + 0.25f * gone : 1 - 0.22f * gone;
            yield return null;
        }
        layer.Get<FadeGroup>()?.Alpha = 1;
        // A sheet may have closed itself on its way in; its empty layer must not come back.
        if (!opening) layer.Active = false;
    }
}
