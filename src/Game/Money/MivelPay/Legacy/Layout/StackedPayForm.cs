/*
 * Gives the blocks of a form their heights and gaps by what their names hold, and picks the one
 * submit button that stays on. Apply goes through the form's direct children and hands fields,
 * rows and sides to Block, which calls itself for those nested deeper.
 * CollapseDuplicateSubmitButtons works on the whole page and should run before Apply, which skips
 * children that are off.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelPayPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The forms of the <see cref="StackedPayPage"/>: each block takes its height from its name.</summary>
static class StackedPayForm
{
    const string Airtime = "AirtimeSubmitButton", Gift = "GiftCardSubmitButton";

    public static void Apply(Node? form)
    {
        if (form == null) return;
        form.Unfit();
        form.Share(1, 0).Stacking(10 * Dp);
        foreach (var child in form.Children)
        {
            if (!child.Active)
            {
                // A hidden child must take no room in the stack; the line after the branch undoes
                // this once it is shown again.
                child.Box.AskForRow(0).Ignore = true;
                continue;
            }
            child.Get<LayoutHint>()?.Ignore = false;
            if (child.Name is Airtime or Gift)
            {
                if (!child.IsDocked) LudoMivelAAAFinalPrototypeLayoutCommon.ResetTopStretchChild(child.Box, 44 * Dp);
            }
            else if (child.Name.HoldsAny("Summary")) child.AtLeast(88 * Dp);
            else if (IsSide(child) || child.Name.HoldsAny("Row", "Field", "Panel", "Section")) Block(child);
        }
        // Callers measure the form right after this, so the new heights have to be in force by
        // then.
        Layout.Rebuild(form.Box);
    }

    /// <summary>One button is left, of the service on show: a docked one, else one that is seen.</summary>
    public static void CollapseDuplicateSubmitButtons(Node root)
    {
        var wanted = root.MaybeBelow("giftCardService") is { IsActive: true } ? Gift : Airtime;
        // Docked outweighs seen: a docked button that is off beats an undocked one that is on. If
        // none has the wanted name the keeper is null, and the loop switches off the other
        // service's buttons as well.
        var keeper = root.AllNamed(wanted).MaxBy(button => (button.IsDocked, button.IsActive));
        foreach (var button in root.AllNamed(Airtime, Gift)) button.Active = button == keeper;
    }

    static bool IsSide(Node block) => block.Name.EndsInAny("_Left", "_Right");

    static void Block(Node block)
    {
        var row = block.Get<RowGroup>();
        block.Box.HangFromTop().Put(Vector2.Zero, Vector2.Zero);
        block.Unfit();
        if (IsSide(block)) block.AtLeast(FormFieldBlockHeight).FlexibleHeight = 1;
        else if (row is not null || block.Name.HoldsAny("Field", "Panel")) block.Box.AskForRow(FormFieldBlockHeight);
        else block.Growing();
        block.Stacking(7 * Dp);
        if (row is not null)
        {
            row.SizeAsStack();
            (row.Enabled, row.ExpandHeight, row.Spacing) = (true, true, row.Spacing < 1 ? 10 * Dp : row.Spacing);
        }
        // Labels are tested first, because a name such as "AmountFieldLabel" also holds "Field"
        // and would otherwise be laid out as a block.
        foreach (var part in block.Children)
            if (part.Name.EndsInAny("Label")) part.Box.AskForRow(14 * Dp);
            else if (part.Name.EndsInAny("Wrap") || part.IsControl) part.Box.AskForRow(54 * Dp);
            else if (IsSide(part) || part.Name.HoldsAny("Field")) Block(part);
    }
}
