using static LudoMivel.Game.Legacy.OlderMoneyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>The three fields of a deposit form that nobody wired, told apart by their names and hints.</summary>
sealed class OldDepositInputs
{
    public InputField? Amount { get => field.OrNull(); private set; }

    public InputField? Name { get => field.OrNull(); private set; }

    public InputField? Phone { get => field.OrNull(); private set; }

    public void FindIn(Node form)
    {
        var inputs = form.AllBelow<InputField>(inactive: true);
        foreach (var input in inputs)
        {
            var key = Squeezed(input.Node.Name + Hint(input)?.Text);
            if (Amount is null && key.HoldsAny("amount")) Amount = input;
            else if (Name is null && key.HoldsAny("name")) Name = input;
            else if (Phone is null && key.HoldsAny("phone", "mobile", "number", "reference")) Phone = input;
        }
        Amount ??= inputs.FirstOrDefault();
        Phone ??= inputs.ElementAtOrDefault(1);
        if (Phone is not null) Name ??= NameAbove(Phone.Node);
        Hint(Amount)?.Text = "Amount";
        Hint(Name)?.Text = "Full Name";
        Hint(Phone)?.Text = "Mobile Money Number";
    }

    static TextGraphic? Hint(InputField? input) => input?.Placeholder as TextGraphic;

    static InputField NameAbove(Node phone)
    {
        var copy = phone.Clone(phone.Parent);
        (copy.Name, copy.SiblingIndex) = ("DepositNameInput", phone.SiblingIndex);
        copy.Box.Position = phone.Box.Position + new Vector2(0, 92);
        var input = copy.Get<InputField>()!;
        (input.Accepts, input.Text) = (FieldKind.Any, "");
        Log.Info("[OldDepositFlow] Auto-created DepositNameInput.");
        return input;
    }
}
