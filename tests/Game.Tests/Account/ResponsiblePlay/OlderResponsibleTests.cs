namespace LudoMivel.Game.Tests.AccountArea;

public sealed class OlderResponsibleTests : IDisposable
{
    const string Prefix = LudoMivelAAASettingsResponsiblePlayController.Prefix;

    readonly WholeApp app = new();

    static ResponsibleReferenceView View => Find.First<ResponsibleReferenceView>()!;

    public void Dispose() => app.Dispose();

    [Theory, InlineData("Polished", 780), InlineData("Redesign", 592), InlineData("Dashboard", 1248)]
    public void An_exclusion_is_confirmed_and_Back_leaves_one_layer_at_a_time(string look, float height)
    {
        Open(look);
        Tap("Self-exclusion");
        Assert.Equal(height, View.safety!.Height);
        Assert.True(View.history!.Node.Active && !View.save!.Node.Active);
        Assert.Equal(look == "Polished", Hand.Sees(Prefix + "CoolOff24Button"));
        Tap("30 days");
        Hand.Back();
        Tap("90 days");
        Tap("Confirm");
        Assert.StartsWith("Self-exclusion active until", View.statusCopy!.Text);
        Hand.Back();
        Assert.True(View.overview.Active);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_chosen_reminder_is_gold_and_the_thumb_follows_the_switch()
    {
        Open("Dashboard");
        Assert.Equal(-842, Find.Active("Take a break")!.Box.Position.Y);
        Tap("Session reminders");
        Tap("60 min");
        Tap(Prefix + "MarketingSwitch");
        Tap("Save preferences");
        Assert.Equal([60], View.controls.Where(it => it.Minutes > 0 && it.Face.Top == AppVisualPalette.GoldTop)
            .Select(it => it.Minutes));
        Assert.Equal(80, View.marketingThumb!.Position.X);
        Assert.True(app.Get<Operator.Limits>().ChoicesOf(app.Player.Id).MarketingOptOut);
    }

    [Fact]
    public void The_plain_page_scrolls_to_its_section()
    {
        Open("Scrolled");
        Tap("Play limits");
        Assert.Equal(130 + 16 + 290 + 16, View.nativeScroll!.Content!.Position.Y, 0.5);
    }

    static void Tap(string what)
    {
        Hand.Tap(what);
        Hand.Wait(0.3);
    }

    void Open(string look)
    {
        app.SignIn("Amie");
        App.Scenes.Register(LegalGallery.Entries);
        app.Open("Legacy.Responsible." + look);
        Hand.Wait(0.3);
    }
}
