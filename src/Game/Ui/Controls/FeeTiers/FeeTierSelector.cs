namespace LudoMivel.Game;

/// <summary>A row of chips from which the player picks an entry fee.</summary>
[Single]
public sealed class FeeTierSelector : Component
{
    readonly List<FeeTierChip> chips = [];

    /// <summary>Goes before <see cref="InlineTiers"/> when it is set.</summary>
    public FeeTierData? DataSource { get; set; }

    public FeeTierOption?[] InlineTiers { get; set; } = [];

    /// <summary>The selector's own object unless set. All in it is destroyed, so the template lies elsewhere.</summary>
    [MayBeEmpty] public Box? ContentRoot { get => field.OrNull(); set; }
    [MayBeEmpty] public FeeTierChip? ChipTemplate { get => field.OrNull(); set; }

    public Listeners<int> OnFeeSelected { get; set; } = new();

    public int SelectedAmount { get; private set; }

    public void SetData(FeeTierData? data)
    {
        DataSource = data;
        Rebuild();
    }

    public void Rebuild()
    {
        var content = ContentRoot?.Node ?? Node;
        chips.Clear();
        foreach (var child in content.Children.ToArray())
        {
            // Destroyed objects stay until the frame ends, and would be drawn beside the new chips.
            child.Active = false;
            child.Destroy();
        }

        var tiers = (DataSource?.Tiers ?? InlineTiers).OfType<FeeTierOption>().ToList();
        foreach (var tier in tiers)
        {
            var chip = (ChipTemplate?.Node.Clone(content) ?? new Node("FeeTierChip", content)).GetOrAdd<FeeTierChip>();
            chip.Node.Active = true;
            chip.Bind(this, tier);
            chips.Add(chip);
        }
        if (tiers.Count > 0) Select((tiers.FindLast(tier => tier.IsDefault) ?? tiers[0]).Amount, silent: true);
    }

    public void Select(int amount) => Select(amount, silent: false);

    public void Select(int amount, bool silent)
    {
        SelectedAmount = amount;
        foreach (var chip in chips) chip.SetSelected(chip.Amount == amount);
        if (!silent) OnFeeSelected.Raise(amount);
    }

    protected override void OnStart() => Rebuild();
}
