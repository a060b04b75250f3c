/*
 * Lays out the purchase forms inside the page that GrowingPayPage applies, in two passes. The
 * first gathers a form's submit button in a footer at its end. The second takes forms out of a
 * hero, stacks their blocks and evens out their fields. The footer pass has to come first, so that
 * the second finds the footer among the form's children and the airtime form can put it last.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelPayPanelLayoutUtility;
using static LudoMivel.Game.Legacy.PayNames;

namespace LudoMivel.Game.Legacy;

/// <summary>The forms of the <see cref="GrowingPayPage"/>: fields of one height, and the button at the end.</summary>
static class GrowingPayForm
{
    public static void Apply(Node root)
    {
        foreach (var (name, page) in Forms.Zip(Pages))
        {
            if (root.MaybeBelow(name) is not { } form) continue;
            // Looks from the form upwards, short of the root, for a hero around it. A form inside
            // one moves to its page, or next to the hero if that page is missing; other forms stay
            // put.
            var hero = form.SelfAndAbove().TakeWhile(above => above != root)
                .FirstOrDefault(it => it.Name.HoldsAny("Hero"));
            if (hero is not null) form.EndIn(root.MaybeBelow(page) ?? hero.Parent!);
            form.Stacking(14 * Dp);
            form.Growing();
            foreach (var block in form.Children)
                if (block.Active && block.Name.HoldsAny("Panel", "Card", "Sticky")) block.Growing();
            foreach (var field in form.SelfAndBelow())
                if (field.Name.EndsInAny("Field")) Field(field);
        }
        if (root.MaybeBelow(Forms[0]) is { } airtime) Airtime(airtime);
    }

    public static void RestoreHtmlV2StickySubmitButtons(Node root)
    {
        foreach (var form in root.EachNamed(Forms))
        {
            var name = form.Name.Replace("FormCard", "SubmitButton");
            // Renaming whichever footer is found to Sticky lets a later pass meet it at the first
            // lookup.
            var sticky = form.Nearest(Sticky) ?? root.MaybeBelow(name + "StickyFooter") ?? form.Item(Sticky);
            sticky.Name = Sticky;
            if (!sticky.IsBelow(form)) sticky.SetParent(form);
            var buttons = root.AllNamed(name);
            // An active button wins over its twins, which are switched off below so that one
            // submit button is left.
            if ((buttons.Find(it => it.IsActive) ?? buttons.FirstOrDefault()) is not { } button) continue;
            sticky.Active = true;
            sticky.EndIn(form);
            button.EndIn(sticky);
            foreach (var twin in buttons) twin.Active = twin == button;
            button.Box.HangFromTop().Put(Vector2.Zero, Vector2.Zero).AskForRow(58 * Dp).Ignore = false;
            sticky.GetOrAdd<ColumnGroup>().ChildAlignment = Alignment.Top;
            sticky.Padded(bottom: (int)MathF.Round(18 * Dp)).Stacking(0);
            // The button's 58 and the bottom padding of 18 make up these 76.
            sticky.Growing(76 * Dp);
        }
    }

    static void Field(Node field)
    {
        var box = field.Box.HangFromTop();
        // Keeps a height of at least half a block: 40 * Dp stays, while 30 * Dp is under 37.5 * Dp
        // and becomes 75 * Dp.
        box.SizeDelta = new(0, box.SizeDelta.Y >= FormFieldBlockHeight / 2 ? box.SizeDelta.Y : FormFieldBlockHeight);
        box.AskForRow(FormFieldBlockHeight).Ignore = false;
        field.Unfit();
        if (field.Stacking(7 * Dp) is { } column)
            (column.Padding, column.ChildAlignment) = (default, Alignment.TopLeft);
        foreach (var part in field.Children)
        {
            part.Share(1, 0).Get<LayoutHint>()!.Ignore = false;
            var isLabel = part.Name.EndsInAny("Label") || part.Name.HoldsAny("FieldLabel");
            if (!isLabel && !part.Name.EndsInAny("Wrap") && part.GetBelow<InputField>(inactive: true) is null
                && part.GetBelow<DropDown>(inactive: true) is null) continue;
            // A label of 14, the gap of 7 and an input of 54 add up to the 75 of
            // FormFieldBlockHeight, so changing one means changing the others.
            part.Box.SetHeight(part.Box.AskForRow((isLabel ? 14 : 54) * Dp).MinHeight);
            if (isLabel && part.Get<Label>() is { } text)
                (text.Wrap, text.Overflow, text.TakesHits) = (false, TextOverflow.Free, false);
        }
    }

    /// <summary>It reads: the details with their chips, how to pay, the rest, the button.</summary>
    static void Airtime(Node form)
    {
        if (form.MaybeBelow("AirtimeProductPanel") is { } product)
        {
            product.Stacking(10 * Dp);
            product.Growing(125 * Dp);
            var chips = form.MaybeBelow("AirtimeAmountChips");
            chips?.Box.AskForRow(40 * Dp).Ignore = false;
            chips?.EndIn(product);
        }
        form.Nearest("MivelPayTopupDetailsPanel")?.MoveFirst();
        // Second place, after the details moved first above; in a form with a single child the
        // index falls to 0.
        form.Nearest("MivelPayPayWithCard")?.SiblingIndex = Math.Min(1, form.ChildCount - 1);
        form.Nearest(Sticky)?.MoveLast();
    }
}
