/*
 * Handles a row of chips of which one is chosen, and swaps the forms that belong to them. The
 * owner connects the chips through Wire, then reports a choice through Paint for the colours and
 * Show for the form. Chips and forms are looked up by name at each use, so only the running switch
 * is kept as state.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Chips of which one is chosen, and the forms that some of them stand for.</summary>
/// <param name="forms">The name of the form of each chip, in the order of the ids.</param>
sealed class MoneyChipGroup(Component owner, string prefix, string[] ids, params string[] forms)
{
    Routine? switching;

    /// <summary>
    /// An id such as "card" finds the prefix followed by "Card". Ids must not be empty, since the
    /// first letter is read; chips that are not found drop out.
    /// </summary>
    public IEnumerable<(string Id, Button Chip)> Chips =>
        from id in ids
        let chip = owner.Node.Maybe<Button>(prefix + char.ToUpperInvariant(id[0]) + id[1..])
        where chip is not null
        select (id, chip);

    /// <summary>
    /// Zip ends with the shorter list, so ids beyond the last form have none.
    /// </summary>
    IEnumerable<(string Id, FadeGroup Form)> Forms =>
        from pair in ids.Zip(forms, (id, name) => (id, node: owner.Node.MaybeBelow(name)))
        where pair.node is not null
        select (pair.id, pair.node.GetOrAdd<FadeGroup>());

    public void Wire(Action<string> choose)
    {
        foreach (var (id, chip) in Chips) chip.Wire(() => choose(id));
    }

    public void Paint(string chosen, MoneyChipLook active, MoneyChipLook idle)
    {
        foreach (var (id, chip) in Chips)
        {
            (id == chosen ? active : idle).Paint(chip);
            chip.Get<LudoMivelAAAPanelInteractiveFX>()?.RefreshBaseMotion();
        }
    }

    /// <summary>A chip with a form brings that in; any other pulses.</summary>
    public void Show(string chosen, bool animate, Action? shown = null)
    {
        // Stops a running switch first, or two would fade the same forms at once. The stopped one
        // no longer calls its callback.
        switching?.Stop();
        // An inactive owner gets the end state at once, with alpha back at 1 in case a fade was
        // cut short.
        if (!animate || !owner.IsActiveAndEnabled)
        {
            foreach (var (id, form) in Forms) (form.Node.Active, form.Alpha) = (id == chosen, 1);
            shown?.Invoke();
        }
        else if (forms.Length > 0) switching = owner.Run(CrossFade(chosen, shown));
        else if (Chips.FirstOrDefault(it => it.Id == chosen).Chip is { } chip)
            PressScale.Of(chip.Box).Play(owner, new(1.04f, 0.08f, IsEven: true), new(1, 0.12f, IsEven: true));
    }

    /// <summary>
    /// Fades out before fading in, so the forms do not overlap: with one open form, 0.12 + 0.2 =
    /// 0.32 seconds pass before the callback.
    /// </summary>
    IEnumerator CrossFade(string chosen, Action? shown)
    {
        foreach (var (_, form) in Forms.Where(it => it.Form.Node.Active))
        {
            yield return UIEase.Tween(form, 0.12f, share => form.Alpha = 1 - share, Ease.Evenly);
            form.Node.Active = false;
        }
        foreach (var (_, form) in Forms.Where(it => it.Id == chosen))
        {
            (form.Node.Active, form.Alpha) = (true, 0);
            yield return UIEase.Tween(form, 0.2f, share => form.Alpha = share, Ease.Evenly);
        }
        shown?.Invoke();
    }
}
