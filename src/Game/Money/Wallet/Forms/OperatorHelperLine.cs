/*
 * Shows, hides and, where allowed, creates the hint below the operator's drop-down, each time
 * Update is called.
 */
namespace LudoMivel.Game;

/// <summary>The line under the mobile operator that tells QMoney's customers which number to give.</summary>
sealed class OperatorHelperLine(Node? fields, DropDown? operators, bool mayCreate)
{
    const string Name = "WalletDepositOperatorHelperText", Advice = "Use your QMoney/QCell registered number.";

    public void Update(bool isMobile)
    {
        // The line is looked up by name on each call, so one made earlier is used again.
        if (fields is null || (fields.MaybeChild(Name)?.Get<Label>() ?? Create(fields)) is not { } line) return;
        line.Node.Active = isMobile && operators.ChosenText().HoldsAny("qmoney", "qcell", "q money");
        if (line.Node.Active) line.Text = Advice;
    }

    Label? Create(Node parent)
    {
        if (!mayCreate) return null;
        var node = parent.Item(Name).High(28);
        node.Get<LayoutHint>()!.MinHeight = 28;
        // Goes right below the operator, but not past the end: with five children and the operator
        // at index 4, 5 becomes 4.
        node.SiblingIndex = Math.Min((operators?.Node ?? parent).SiblingIndex + 1, parent.ChildCount - 1);
        var line = node.Write(Advice, 11, Font.Bold, WalletTabLook.TabIdleText, TextAlign.TopLeft);
        line.Wrap = true;
        return line;
    }
}
