/*
 * The page's buttons are nullable slots, so a page may go without some of them. The view's own
 * code reads Deposit, for the ink of its caption, and Profile, whose node carries the player's
 * photo, and both are tested for null before use.
 */
namespace LudoMivel.Game;

// The page's buttons. Where each leads is said where it is built.
public sealed partial class HomeReferenceView
{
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
}
