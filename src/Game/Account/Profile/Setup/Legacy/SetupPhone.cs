/*
 * Keeps the older form's phone number as national digits beside a calling code. ResolveDial, run
 * by Bind and again by the form's OnStart, tries the real country and then the market; if neither
 * yields a valid code, the code box becomes an input. Typing goes through OnPhoneChanged or
 * OnDialChanged, which clean the text, write it back silently and call the form. ForSubmit joins
 * code and digits.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>The older form's phone number: national digits beside a calling code, typed where none is known.</summary>
public sealed class SetupPhone
{
    public const int LongestNumber = 14;

    const string BoxName = "SetupDialCode", HintName = "SetupDialCodePlaceholder";
    const float LeastBoxWidth = 72;

    public InputField? phoneInput, dialCodeInput;
    public Label? dialCodeText;

    Node? box;
    Action? changed;

    /// <summary>
    /// The first two settings win; LUDOMIVEL_COUNTRY_CODE counts only when COUNTRY_SELECTED is 1.
    /// </summary>
    public static string MarketCode => OlderChoices.First("SELECTED_COUNTRY_CODE", "COUNTRY_CODE")
        .Or(App.Settings.GetInt("COUNTRY_SELECTED") == 1 ? OlderChoices.First("LUDOMIVEL_COUNTRY_CODE") : "")
        .ToUpperInvariant();

    public bool DialEditable { get; private set; }

    /// <summary>
    /// A typed code is cut to a plus and at most three digits, while a fixed one is taken as shown;
    /// a bare "+" means that none is known.
    /// </summary>
    public string Dial =>
        DialEditable && dialCodeInput is not null ? Normalized(dialCodeInput.Text) : (dialCodeText?.Text).Or("+");

    public string Digits => DigitsOf(phoneInput?.Text ?? "");

    /// <summary>
    /// A plus, a first digit from 1 to 9 and at most two more digits: "+1" and "+220" pass, while
    /// "+", "+0" and "+2201" fail.
    /// </summary>
    public static bool IsDial(string code) =>
        code is ['+', >= '1' and <= '9', .. { Length: <= 2 } rest] && rest.All(char.IsAsciiDigit);

    /// <summary>Null for a market without a calling code of its own.</summary>
    public static string? DialOf(string market) =>
        market is "GM" or "NG" or "GH" or "SN" or "LR" ? LudoMivelCountryCallingCodeDirectory.Resolve(market) : null;

    /// <summary>
    /// Text starting with a plus goes out unchanged. Otherwise a repeated code is dropped once:
    /// "+220" with "2203012345" gives "+2203012345".
    /// </summary>
    public string ForSubmit() => (phoneInput?.Text).Or("") switch
    {
        "" => "",
        ['+', ..] whole => whole,
        _ => Dial + WithoutDial(Digits),
    };

    internal void Bind(Node form, Action onChanged)
    {
        (box, changed) = (form.MaybeBelow(BoxName), onChanged);
        phoneInput ??= Part<InputField>(form, "SetupPhoneNumberInput");
        dialCodeInput ??= Part<InputField>(form, "SetupDialCodeInput", BoxName);
        dialCodeText ??= Part<Label>(form, "SetupDialCodeText") ?? box?.GetBelow<Label>(inactive: true);
        LudoMivelProfileSetupUiController.Hook(phoneInput, LongestNumber, OnPhoneChanged);
        ResolveDial();
    }

    internal void ResolveDial()
    {
        Present();
        var real = LudoMivelRealCountryPrefs.GetRealCountryCode();
        // The bare "+" at the end of the chain fails IsDial, and that is what makes the code
        // editable.
        var code = LudoMivelCountryCallingCodeDirectory.Resolve(real).Or(DialOf(MarketCode) ?? "+");
        DialEditable = !IsDial(code);
        Log.Info($"[ProfileSetupPhone] selectedRealCountry={real} market={MarketCode} callingCode={code} "
            + $"editable={DialEditable}");
        if (DialEditable) MakeEditable();
        // Follows MakeEditable, which may only just have created this input.
        if (dialCodeInput is { } input) (input.Interactable, input.ReadOnly) = (DialEditable, !DialEditable);
        // Must precede the clean-up of the phone number, because National compares with Dial and
        // Dial reads what is written here.
        ShowDial(code);
        if (phoneInput is not null && National(phoneInput.Text) is var national && national != Digits)
            phoneInput.SetSilently(national);
    }

    static string DigitsOf(string text) => string.Concat(text.Where(char.IsAsciiDigit));

    static string Normalized(string code) => "+" + string.Concat(DigitsOf(code).Take(3));

    /// <summary>
    /// Digits no longer than the code are returned whole, and a bare "+" has no digits, so nothing
    /// is removed.
    /// </summary>
    string WithoutDial(string digits) =>
        DigitsOf(Dial) is var code && digits.Length > code.Length && digits.StartsWith(code, StringComparison.Ordinal)
            ? digits[code.Length..]
            : digits;

    /// <summary>The digits, without a calling code that was pasted with them or typed alone.</summary>
    string National(string typed)
    {
        // With "+220" as the code, "220" alone gives "" and "+220 3012345" gives "3012345".
        // "2203012345" without a plus is kept whole, as it may be a national number.
        var digits = DigitsOf(typed);
        if (digits == DigitsOf(Dial)) return "";
        return typed.TrimStart().StartsWith('+') ? WithoutDial(digits) : digits;
    }

    void OnPhoneChanged(string typed)
    {
        // The calling code comes off before the cut to fourteen digits, so it does not push out
        // the end of the number.
        var digits = string.Concat(National(typed).Take(LongestNumber));
        if (digits != typed) phoneInput!.SetSilently(digits);
        changed?.Invoke();
    }

    void OnDialChanged(string typed)
    {
        // The handler stays hooked if a later ResolveDial finds a code, and a fixed code must not
        // follow typing.
        if (!DialEditable) return;
        ShowDial(Normalized(typed));
        changed?.Invoke();
    }

    void ShowDial(string code)
    {
        // Text that is already right is not rewritten, so the caret stays put; a correction such
        // as "220" to "+220" moves it to the end.
        if (dialCodeInput is { } input && input.Text != code)
        {
            input.SetSilently(code);
            input.Caret = code.Length;
        }
        dialCodeText?.Text = code;
    }

    void Present()
    {
        if (box is null)
        {
            Log.Warning($"[ProfileSetupPhone] {BoxName} is missing; native phone fallback cannot show a separate "
                + "calling code.");
            return;
        }
        box.Active = true;
        if (dialCodeText is { } text)
            (text.Node.Active, text.Wrap, text.Overflow, text.Align) = (true, false, default, TextAlign.Center);
        if (box.Get<LayoutHint>() is { } hint)
        {
            (hint.Ignore, hint.FlexibleWidth) = (false, 0);
            // A preferred width of zero or less counts as unset and takes the minimum width, or 72
            // if there is none.
            if (hint.PreferredWidth <= 0) hint.PreferredWidth = hint.MinWidth > 0 ? hint.MinWidth : LeastBoxWidth;
        }
        if (phoneInput is null) return;
        phoneInput.Node.Active = true;
        if (phoneInput.Get<LayoutHint>() is { } room) (room.Ignore, room.FlexibleWidth) = (false, 1);
        if (phoneInput.Placeholder is TextGraphic empty && empty.Text.IsBlank()) empty.Text = "Enter phone number";
        // Only when both sit in the same row: the box keeps its width, and the phone field, with a
        // flexible width of 1, takes the rest.
        if (box.Parent == phoneInput.Node.Parent && box.Parent?.Get<RowGroup>() is { } row)
            (row.ControlWidth, row.ExpandWidth) = (true, false);
    }

    void MakeEditable()
    {
        // The input's own node is preferred, then the parent of the code's label, then the box;
        // without any of them the code cannot be typed.
        if ((dialCodeInput?.Node ?? dialCodeText?.Node.Parent ?? box) is not { } host) return;
        var face = host.Get<Picture>();
        face?.TakesHits = true;
        // The label must let taps through, or it would catch those meant for the input around it.
        dialCodeText?.TakesHits = false;
        var input = dialCodeInput = host.GetOrAdd<InputField>();
        (input.Viewport, input.Label, input.TargetGraphic, input.ManyLines) = (host.Box, dialCodeText, face, false);
        input.Placeholder = host.MaybeChild(HintName)?.Get<Label>() ?? AddHint(host);
        (input.CaretColor, input.SelectionColor) = (SetupAvatar.Yellow, SetupAvatar.Yellow.WithAlpha(0.25f));
        if (host.Box.Width is > 0 and < LeastBoxWidth) host.Box.SetWidth(LeastBoxWidth);
        // Four characters hold the plus and the three digits that Normalized keeps.
        LudoMivelProfileSetupUiController.Hook(input, 4, OnDialChanged);
    }

    Label AddHint(Node host)
    {
        var hint = host.Filled(HintName)
            .Write("+1", dialCodeText?.Size ?? 9, dialCodeText?.Font ?? Font.Bold, SetupAvatar.Yellow.WithAlpha(0.35f));
        hint.FontStyle = FontStyle.Bold;
        if (dialCodeText is not null) hint.Node.SiblingIndex = dialCodeText.Node.SiblingIndex;
        return hint;
    }
}
