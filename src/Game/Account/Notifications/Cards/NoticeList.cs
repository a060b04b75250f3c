using static LudoMivel.Game.LudoMivelAAANotificationsPanelBackendBinder;

namespace LudoMivel.Game;

/// <summary>The cards of a panel, and the message that stands in their place.</summary>
sealed class NoticeList(Node panel)
{
    Node? cardTemplate;
    bool? isAuthored;

    public Node? Grid => field ??= panel.MaybeBelow(NoticeWords.GridName);

    bool IsAuthored => isAuthored ??= panel.IsAuthored;

    /// <summary>The card that the list was built with is kept as the pattern of all others.</summary>
    public void Clear()
    {
        if (Grid is null) return;
        if (cardTemplate is null && Grid.ChildCount > 0)
        {
            cardTemplate = Grid.Child(0).Hidden().Clone(Grid.Parent);
            cardTemplate.Name = "_NotificationsNoticeTemplate";
        }
        while (Grid.ChildCount > 0) Drop(Grid.Child(Grid.ChildCount - 1));
    }

    public void Add(LudoMivelAAANotificationItem item)
    {
        var card = cardTemplate?.Clone(Grid) ?? NoticeCard.CreateFallbackCard(Grid!);
        (card.Name, card.Active) = (BuildCardName(item.id), true);
        NoticeCard.ConfigureCard(card, item, IsAuthored);
    }

    public void Show(LudoMivelAAANotificationItem item)
    {
        if (CardOf(item.id) is { } card) NoticeCard.ConfigureCard(card, item, IsAuthored);
    }

    public void Remove(long id)
    {
        if (CardOf(id) is { } card) Drop(card);
    }

    /// <summary>None hides it.</summary>
    public void ShowMessage(string? message)
    {
        if (Grid is null) return;
        var place = Grid.Parent ?? Grid;
        var text = place.MaybeChild(NoticeWords.EmptyStateName);
        if (message is not null)
        {
            text ??= place.Item(NoticeWords.EmptyStateName).FixedHeight(120).Wide(flexible: 1)
                .Say("", 22, Font.Bold, Color.Hex("#AAA4B1")).Node;
            text.Get<Label>()?.Text = message;
        }
        text?.Active = message is not null;
    }

    public void LayOut()
    {
        LudoMivelAAANotificationsPanelController.LayOut(panel, scrollToTop: true, repair: true);
        LudoMivelHomeSceneAudioBootstrap.HookButtonsUnder(Grid);
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(panel);
    }

    static void Drop(Node card)
    {
        card.Hidden().SetParent(null);
        card.Destroy();
    }

    Node? CardOf(long id) => Grid?.MaybeChild(BuildCardName(id));
}
