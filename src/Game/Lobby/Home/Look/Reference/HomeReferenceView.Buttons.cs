namespace LudoMivel.Game;

// The buttons, and where each leads.
public sealed partial class HomeReferenceView
{
    bool wired;

    [MayBeEmpty] public LudoMivelAAAHomeController? Home { get; set; }

    public Button? Duel { get; set; }
    public Button? Arena { get; set; }
    public Button? Deposit { get; set; }
    public Button? Withdraw { get; set; }
    public Button? MivelCup { get; set; }
    public Button? MrMivel { get; set; }
    public Button? History { get; set; }
    public Button? Refer { get; set; }
    public Button? Notification { get; set; }
    public Button? Settings { get; set; }
    public Button? Profile { get; set; }
    public Button? HowTo { get; set; }
    public Button? Support { get; set; }
    public Button? Menu { get; set; }
    public Button? NavHome { get; set; }
    public Button? NavMivel { get; set; }
    public Button? PrototypePractice { get; set; }
    public Button? PrototypeRefer { get; set; }
    public Button? InfoClose { get; set; }
    public Button? InfoDim { get; set; }

    void Wire()
    {
        if (wired || (Home ??= Node.GetAbove<LudoMivelAAAHomeController>(inactive: true)) is not { } home) return;
        wired = true;
        (Button? Button, Action Open)[] buttons =
        [
            (Duel, () => EntryReferenceRoute.Open(home, arena: false)),
            (Arena, () => EntryReferenceRoute.Open(home, arena: true)),
            (Settings, () => MoreSettingsRoute.Open(home, more: false)),
            (NavMivel, () => MoreSettingsRoute.Open(home, more: true)),
            (Support, () => home.OpenSupport(clearRelatedContext: true, preparePanel: true)),
            (Deposit, home.OpenDeposit), (Withdraw, home.OpenWithdraw), (History, home.OpenGameHistory),
            (Refer, home.OpenReferEarn), (PrototypeRefer, home.OpenReferEarn), (Notification, home.OpenNotifications),
            (Profile, home.OpenProfile), (HowTo, home.OpenRulesForDuel), (Menu, home.ToggleHomeMenu),
            (NavHome, home.ShowHome), (MrMivel, OpenMrMivel), (PrototypePractice, OpenMrMivel),
            (MivelCup, OpenMivelCup), (InfoClose, CloseInfo), (InfoDim, CloseInfo),
        ];
        foreach (var (button, open) in buttons) button?.Clicked.Add(open);
    }
}
