using LudoMivel.Game.Legacy;
using static LudoMivel.Game.Tests.NoticeApp;

namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>The older looks of the notifications in the gallery, on the real operator.</summary>
public sealed class OlderNoticeTests : IDisposable
{
    readonly NoticeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_long_message_scrolls_the_next_begins_at_its_top_and_the_bridge_deletes()
    {
        app.Tell("system", "Short");
        app.Operator.Tell(app.Whole.Player, new("system", "Long", string.Join(' ', Enumerable.Repeat("word", 150))));
        Show("Icons");
        Tap("Long");
        var scroll = Find.Active("NotificationDetailsTextViewport")!.Get<ScrollView>()!;
        Hand.Drag("NotificationDetailsTextViewport", new(0, 100));
        Assert.True(scroll.Content!.Position.Y > 0);
        Assert.False(Hand.Sees("NotificationsDetailOverlayDimButton"));
        Hand.Back();
        Tap("Short");
        Assert.Equal((0, scroll.Box.Height), (scroll.Content.Position.Y, scroll.Content.Height));

        Tap("NotificationsDetailClearButton");
        Find.First<LudoMivelAAANotificationsPanelBackendBinder>()!.Refresh();
        Hand.Wait(0.3);
        Assert.Equal((true, false), (Titles.Contains("Long"), Titles.Contains("Short")));
    }

    [Fact]
    public void The_bridge_marks_unread_when_its_button_says_so()
    {
        app.Tell("system", "News");
        Show("Icons");
        Tap("News", "MARK UNREAD");
        Find.First<LudoMivelAAANotificationsPanelBackendBinder>()!.Refresh();
        Hand.Wait(0.3);
        var card = Find.Active("NotificationsNoticeGrid")!.Children
            .Single(it => it.Find("Copy/Title")?.Get<Label>()!.Text == "News");
        Assert.Equal("UNREAD", card.Find("Copy/ReadStatus")!.Get<Label>()!.Text);
        Assert.False(Hand.Sees("NotificationsDetailOverlay"));
    }

    [Theory]
    [InlineData("your deposit was refunded", "deposit")]
    [InlineData("withdrawal prize", "wallet")]
    [InlineData("security prize", "generic")]
    public void The_first_rule_picks_the_glyph_and_falls_back_without_trying_later_ones(string words, string glyph)
    {
        var icon = Node.Template("Card").Add<LudoMivelNotificationNoticeIconV1>();
        icon.Styles = [.. from kind in (NoticeIconKind[])
            [NoticeIconKind.Generic, NoticeIconKind.Deposit, NoticeIconKind.Wallet, NoticeIconKind.Reward]
            select new LudoMivelNotificationNoticeIconV1.IconStyle(kind, $"{kind}".ToLowerInvariant(), Color.White)];
        Assert.Equal(glyph, icon.ResolveStyle(words)!.Glyph);
    }

    [Fact]
    public void The_theme_draws_icons_gilds_the_chosen_tab_and_hides_the_pager_under_a_sheet()
    {
        foreach (var category in (string[])["match", "match", "match", "reward"]) app.Tell(category, "News");
        Show("Reference");
        Tap("NotificationCenterFilterButton");
        Assert.Equal(0, Find.Active("NotificationsPager")!.Get<FadeGroup>()!.Alpha);
        Hand.Back();
        Hand.Wait(0.4);
        Tap("NotificationTab_Reward");
        Assert.Equal(HistoryLineIcon.Kind.Trophy, Find.First<NotificationLineIcon>()!.Shows);
        Assert.Equal(["reward"], from tab in Find.Active("Tabs")!.AllBelow<NotificationFinalDepth>()
                                 where tab.face!.Bottom.R > 0.5f
                                 select tab.category);
        Tap("NotificationTab_Support");
        Assert.Single(Find.Active("NotificationsPanel")!.AllBelow<Label>(),
            text => text.Node.Name == "NotificationsEmptyState");
    }

    void Show(string form)
    {
        App.Scenes.Register(NotificationsGallery.Entries);
        app.Whole.Open("Legacy.Notifications." + form);
        Hand.Wait(0.6);
    }
}
