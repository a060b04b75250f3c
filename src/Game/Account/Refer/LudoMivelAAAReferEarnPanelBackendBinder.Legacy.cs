/*
 * Tell calls this on the binder while the node is active, before StateChanged is raised, to write
 * the status and four figures into labels found by node name and then lay the panel out again.
 */
namespace LudoMivel.Game;

// The older panels have no view of their own: the binder writes their note and their four figures.
public sealed partial class LudoMivelAAAReferEarnPanelBackendBinder
{
    void ShowOlderTexts()
    {
        Node.MaybeBelow("ReferEarnCodeNote")?.Get<Label>()?.Text = StatusMessage;
        (char Row, string Caption, string Value)[] figures =
        [
            ('A', "INVITED", Count(Summary.ReferralInvited)), ('B', "JOINED", Count(Summary.ReferralJoined)),
            ('C', "QUALIFIED", Count(Summary.ReferralQualified)),
            ('D', "EARNED", FormatReferralEarned(Summary.ReferralEarnedCoins)),
        ];
        foreach (var (row, caption, value) in figures)
        {
            var box = Node.MaybeBelow("ReferEarnSummaryRow_" + row);
            box?.MaybeChild("Label")?.Get<Label>()?.Text = caption;
            // Until a reply has loaded, the zeros of a fresh Summary are no real figures, so a
            // dash stands in for them.
            box?.MaybeChild("Value")?.Get<Label>()?.Text = HasLoaded ? value : "—";
        }
        Legacy.LudoMivelAAAReferEarnPanelLayoutUtility.ApplyReferEarnLayout(Node, scrollToTop: false);

        static string Count(int count) => FormattableString.Invariant($"{count:N0}");
    }
}
