using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>The older form in navy and gold, in words of its own; in "Legacy.ProfileSetup.Professional".</summary>
[Single, Order(10000)]
public sealed class LudoMivelProfileSetupProfessionalV2 : Component
{
    static readonly Color Navy = Color.Hex("#071022"), NavyCard = Color.Hex("#0D1B34F8"), Field = Color.Hex("#122441");
    static readonly Color FieldHi = Color.Hex("#193052"), Gold = Color.Hex("#F4AA2E"), GoldHi = Color.Hex("#FFBE48");
    static readonly Color White = Color.Hex("#F6F9FF"), Muted = Color.Hex("#A9B8CF");

    static readonly string[] FieldNames =
        ["SetupDisplayNameInput", "SetupPhoneNumberInput", "SetupReferralInput", "SetupDialCodeInput", "SetupDialCode"];

    InputField? displayName, phone;
    Button? primary;
    Label? caption, readiness, completion;

    protected override void OnStart()
    {
        displayName = Part<InputField>(Node, "SetupDisplayNameInput");
        phone = Part<InputField>(Node, "SetupPhoneNumberInput");
        primary = Part<Button>(Node, "ProfileSetupCtaHost", "ContinueButton");
        caption = Part<Label>(Node, "ContinueButtonText") ?? primary?.Node.GetBelow<Label>(inactive: true);
        readiness = Part<Label>(Node, "ProfileReadinessText");
        completion = Node.AllBelow<Label>(inactive: true).Find(label => Mentions(label.Node.Name, "Completion"));
        Run(RestyleSoon());
    }

    protected override void OnUpdate()
    {
        if (phone is not null) CallOptional(phone);
        var ready = primary?.Interactable ?? (displayName?.Text).AsSpan().Trim().Length is >= 2 and <= 24;
        readiness?.Text = ready ? "Your profile is ready" : "Add your display name to continue";
        readiness?.Color = ready ? Gold : Muted;
        completion?.Text = ready ? "100%" : "50%";
        caption?.Text = ready ? "ENTER LUDOMIVEL" : "COMPLETE YOUR PROFILE";
    }

    static void CallOptional(InputField field)
    {
        (field.Placeholder as Label)?.Text = "Enter phone number (optional)";
        foreach (var label in (field.Node.Parent ?? field.Node).EachBelow<Label>(inactive: true))
            if (label != field.Placeholder && !Mentions(label.Node.Name, "Count")
                && (Says(label, "Phone") || Says(label, "Phone Number")))
                (label.Text, label.Color) = ("PHONE NUMBER  •  OPTIONAL", White);
    }

    static bool Says(Label label, string text) =>
        label.Text.AsSpan().Trim().Equals(text, StringComparison.OrdinalIgnoreCase);

    static void Raise(Picture? face, Color color, float shade, float drop)
    {
        if (face is null) return;
        face.Color = color;
        var shadow = face.Node.GetExact<Shadow>() ?? face.Node.Add<Shadow>();
        (shadow.Color, shadow.Distance, shadow.FollowsAlpha) = (Color.Black.WithAlpha(shade), new(0, -drop), true);
    }

    static void States(Control control, Color normal, Color lit, Color pressed, Color? disabled = null)
    {
        control.Colors = control.Colors with { Normal = normal, Hover = lit, Selected = lit, Pressed = pressed };
        if (disabled is { } off) control.Colors = control.Colors with { Disabled = off, Multiplier = 1 };
    }

    static void Ink(TextGraphic? text, Color color, float least = 0, float most = float.MaxValue, bool bold = false)
    {
        if (text is null) return;
        (text.Color, text.Size) = (color, Math.Clamp(text.Size, least, most));
        if (bold) text.FontStyle = FontStyle.Bold;
    }

    IEnumerator RestyleSoon()
    {
        yield return null;
        yield return null;
        Part<Picture>(Node, "Background", "ProfileSetupBackground")?.Color = Navy;
        Raise(Part<Picture>(Node, "ProfileSetupCard", "SetupCard", "MainCard"), NavyCard, 0.35f, 8);
        foreach (var field in FieldNames.Select(name => Part<InputField>(Node, name)).OfType<InputField>())
        {
            Raise(field.Get<Picture>() ?? field.TargetGraphic as Picture, Field, 0.22f, 3);
            States(field, Field, FieldHi, FieldHi, Field.WithAlpha(0.55f));
            Ink(field.Label, White, least: 28);
            Ink(field.Placeholder as TextGraphic, Muted, least: 25);
        }
        RestyleButtons();
        Ink(Part<Label>(Node, "MarketNameText"), Gold);
        Ink(Part<Label>(Node, "LanguageNameText"), Gold);
        Ink(Part<Label>(Node, "SetupDisplayNameCount"), Muted, most: 22);
        Ink(Part<Label>(Node, "SetupPhoneNumberCount"), Muted, most: 22);
    }

    void RestyleButtons()
    {
        if (primary is not null)
        {
            Raise(primary.Get<Picture>(), Gold, 0.35f, 5);
            States(primary, Gold, GoldHi, Color.Hex("#DA8F1E"), Color.Hex("#645B47B4"));
            Ink(caption, Color.Hex("#13161B"), least: 30, bold: true);
        }
        if (Part<Button>(Node, "SetupReferralApplyButton") is { } apply)
        {
            apply.Get<Picture>()?.Color = Color.Hex("#1F334F");
            States(apply, Color.Hex("#1F334F"), Color.Hex("#2B4465"), Color.Hex("#192B44"));
            Ink(apply.Node.GetBelow<Label>(inactive: true), Gold, bold: true);
        }
        foreach (var button in Node.AllBelow<Button>(inactive: true))
            if (button.Node.Name is var name && (Mentions(name, "avatar") || Mentions(name, "chip"))
                && !Mentions(name, "continue") && !Mentions(name, "cta"))
                Raise(button.Get<Picture>(), Field, 0.18f, 2);
    }
}
