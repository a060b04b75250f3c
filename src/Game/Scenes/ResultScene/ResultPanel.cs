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
            large.TextStyle = large.TextStyle with { AutoSize = true, MaxSize = large.Size, MinSize = large.Size / 2 };
        refs.Root.Filled("DynamicResultFx").Add<LudoMivelAAAResultMoodFx>();
        refs.Root.Add<ResultSound>();
        return refs.Root;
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
