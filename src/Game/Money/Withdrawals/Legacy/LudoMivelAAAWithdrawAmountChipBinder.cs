/*
 * Wires each amount chip to write its amount into the custom amount field. Enabling starts a
 * routine that runs Repair every second, and a scene load adds one extra pass, so chips and fields
 * that appear later are picked up too. A marker component on each wired chip keeps later passes
 * from adding a second handler.
 */
using System.Globalization;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lets the amount chips fill the field. <see cref="AmountEntry"/> replaced it; shown in "Legacy.Withdraw.Connector".
/// </summary>
public sealed class LudoMivelAAAWithdrawAmountChipBinder : Component
{
    const string Tag = "[WithdrawAmountChipBinder]", Prefix = "WithdrawAmountChip_";

    public sealed class WithdrawChipBoundMarker : Component;

    InputField? AmountInput => field = field.OrNull()
        ?? Find.All<InputField>(inactive: true).Find(input => input.Node.Name.SameAs("WithdrawCustomAmountInput"));

    public static string CleanAmount(string? raw)
    {
        // "GMD" has to go before "D", or "GMD 250" would be left as "GM 250". "D1,250.00" ends as
        // "1250", while "12.50" keeps its decimals. Text that is no number comes back stripped,
        // and null gives an empty string.
        var rest = (raw ?? "").Replace("GMD", "").Replace("D", "").Replace(",", "").Trim();
        return decimal.TryParse(rest, CultureInfo.InvariantCulture, out var amount)
            ? amount.ToString(decimal.IsInteger(amount) ? "0" : null, CultureInfo.InvariantCulture)
            : rest;
    }

    public void SetWithdrawAmount(string? raw)
    {
        if (AmountInput is not { } input)
        {
            Log.Warning($"{Tag} Amount clicked but input is missing.");
            return;
        }
        input.SetSilently(CleanAmount(raw));
        // The field was set silently, so its listeners are told here, once, with the cleaned text.
        input.Changed.Raise(input.Text);
    }

    protected override void OnWake() => this.StandsDown();

    protected override void OnEnable()
    {
        App.Scenes.Loaded += OnSceneLoaded;
        Run(RepairSoon(repeat: true));
    }

    protected override void OnDisable()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        StopAllRoutines();
    }

    void OnSceneLoaded(Scene scene, SceneMode mode) => Run(RepairSoon(repeat: false));

    IEnumerator RepairSoon(bool repeat)
    {
        yield return Wait.Seconds(0.5f);
        do
        {
            Repair();
            yield return Wait.Seconds(1);
        }
        while (repeat);
    }

    void Repair()
    {
        if (AmountInput is null)
        {
            Log.Warning($"{Tag} WithdrawCustomAmountInput not found yet.");
            return;
        }
        foreach (var chip in Find.Each<Button>(inactive: true))
        {
            if (!chip.Node.Name.StartsWith(Prefix, StringComparison.OrdinalIgnoreCase)) continue;
            if (chip.Get<WithdrawChipBoundMarker>() is not null) continue;
            // The amount is the rest of the node's name: "WithdrawAmountChip_250" gives "250". A
            // chip with nothing after the prefix stays unwired.
            if (chip.Node.Name[Prefix.Length..].Trim() is not "" and var amount)
                chip.Calling(() => SetWithdrawAmount(amount)).Node.Add<WithdrawChipBoundMarker>();
        }
    }
}
