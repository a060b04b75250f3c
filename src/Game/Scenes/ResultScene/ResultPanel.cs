namespace LudoMivel.Game;

/// <summary>
/// The panel that knows the result and where its buttons lead. The page over it is what the player looks at.
/// </summary>
static class ResultPanel
{
    const int SummaryRows = 4;

    public static Node Build(Node root)
    {
        var refs = LudoMivelAAAResultPanelUiFactory.BuildIntoParent(root,
            LudoMivelAAAGameplayCleanResultPanelHierarchyMode.PanelObjectName);
        for (var i = 0; i < SummaryRows; i++)
            refs.SummaryRowTemplate!.Clone(refs.SummaryContent).Name = $"SummaryRow_{i}";
        DressStage(refs.HeroBackground!.Node);
        foreach (var large in (Label[])[refs.HeroTitleText!, refs.MoneyValueText!])
            large.TextStyle = large.TextStyle with { AutoSize = true, MaxSize = large.Size, MinSize = large.Size / 3 };
        FitDuel(refs);
        refs.Root.Filled("DynamicResultFx").Add<LudoMivelAAAResultMoodFx>();
        refs.Root.Add<ResultSound>();
        return refs.Root;
    }

    /// <summary>The buttons below two players are in sight on a short phone too.</summary>
    static void FitDuel(LudoMivelAAAResultPanelUiFactory.UiRefs refs)
    {
        var panel = refs.Root.Find(LudoMivelAAAResultPanelUiFactory.PanelPath)!;
        panel.Get<LayoutHint>()!.MinHeight = -1;
        panel.Parent!.Padded(40, 28, 40, 28);
        refs.HeroBackground!.Node.High(430);
    }

    static void DressStage(Node hero)
    {
        var stage = hero.Child("MivelStage")!;
        // The stage has a face here, so the words end where it begins.
        hero.Child("HeroCopy")!.Box.AnchorMax = new(0.56f, 1);
        var glyph = stage.Child("Mivel")!.Get<Label>()!;
        var flag = stage.Filled("Flag", 40, 40, 40, 40).Show("Brand/wordmark");
        stage.Add<LudoMivelAAAResultMoodVisual>(mood =>
        {
            (mood.StageBackground, mood.BrandImage, mood.MoodGlyphText) = (stage.Get<Picture>(), flag, glyph);
            mood.HeroShine = hero.Child("HeroShine")!.Get<Picture>();
            mood.HeroShade = hero.Child("HeroShade")!.Get<Picture>();
        });
    }
}
