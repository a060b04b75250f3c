using System.Globalization;
using static LudoMivel.Game.LudoMivelAAASettingsResponsiblePlayController;

namespace LudoMivel.Game;

/// <summary>The named parts of the responsible-play sheet. A page with drawn faces paints its own choices.</summary>
sealed class ResponsibleSheetParts(Node sheet)
{
    static readonly string[] Kinds = ["Deposit", "Paid"];

    /// <summary>Deposits, then paid play; each by day, week and month.</summary>
    public InputField?[] Limits { get; } =
    [
        .. from kind in Kinds
           from span in (string[])["Daily", "Weekly", "Monthly"]
           select sheet.FindBelow($"{Prefix}{kind}{span}Input")?.Get<InputField>(),
    ];

    /// <summary>What each field held when it was last filled or saved; what differs was typed since.</summary>
    public string[] Untyped { get; set; } = ["", "", "", "", "", ""];

    public string[] Typed => Array.ConvertAll(Limits, limit => limit?.Text ?? "");

    public void Bind(string name, Action tapped) => Part(name)?.Get<Button>()?.Calling(tapped);

    public void Allow(bool editing, bool saving, bool confirming)
    {
        foreach (var limit in Limits)
        {
            limit?.Interactable = editing;
            (limit?.Placeholder as Label)?.Text = editing ? "No limit" : "—";
        }
        Part("SaveLimitsButton")?.Get<Button>()?.Interactable = saving;
        Part("ConfirmProceedButton")?.Get<Button>()?.Interactable = confirming;
    }

    public void ShowBanner(string text, bool isError)
    {
        Write("StatusText", text)?.Color = Color.Hex(isError ? "#FFE37A" : "#E8DEC1");
        Part("StatusCard")?.Get<Picture>()?.Color = Yellow(isError ? 0.34f : 0.16f);
        Part("StatusCard")?.Child("Inner")?.Get<Picture>()?.Color = Yellow(isError ? 0.14f : 0.08f);
    }

    public void ShowFigures(ResponsiblePlayStatusResult status)
    {
        foreach (var (kind, totals) in Kinds.Zip([status.DepositTotals, status.PaidPlayTotals]))
        {
            Write(kind + "TodayText", Figure(totals.Daily));
            Write(kind + "WeekText", Figure(totals.Weekly));
            Write(kind + "MonthText", Figure(totals.Monthly));
        }
        var own = status.Settings;
        int?[] limits =
        [
            own.DepositDailyLimit, own.DepositWeeklyLimit, own.DepositMonthlyLimit,
            own.PaidPlayDailyLimit, own.PaidPlayWeeklyLimit, own.PaidPlayMonthlyLimit,
        ];
        foreach (var (i, limit) in limits.Index())
            if (Limits[i] is { } input && input.Text == Untyped[i])
                input.Text = Untyped[i] = limit?.ToString(CultureInfo.InvariantCulture) ?? "";

        string Figure(int amount) => status.Success ? FormatMoney(amount) : "—";
    }

    public void ShowReminder(int minutes)
    {
        foreach (var option in RealityCheckOptions)
        {
            var pill = Part($"Reality{option}Button");
            pill?.Get<Picture>()?.Color = option == minutes ? Yellow(0.22f) : Color.White.WithAlpha(0.08f);
            pill?.Get<Outline>()?.Color = option == minutes ? Yellow(0.34f) : Color.White.WithAlpha(0.1f);
        }
    }

    public void ShowMarketing(bool optedOut)
    {
        if (Part("MarketingSwitch")?.Get<Picture>() is not { } track) return;
        track.Color = optedOut ? Yellow(0.22f) : Color.White.WithAlpha(0.12f);
        if (track.Node.Child("Knob") is not { } knob) return;
        knob.Box.Position = new(optedOut ? 45 : 5, 0);
        knob.Get<Picture>()?.Color = Color.Hex(optedOut ? "#FFD21E" : "#C9C3CC");
    }

    public void ShowConfirmation(string title, string body)
    {
        Write("ConfirmTitle", title);
        Write("ConfirmBody", body);
        Part("ConfirmOverlay")?.Active = true;
        Part("ConfirmOverlay")?.MoveLast();
    }

    public bool HideConfirmation()
    {
        if (Part("ConfirmOverlay") is not { Active: true } overlay) return false;
        overlay.Active = false;
        return true;
    }

    static string FormatMoney(int amount) =>
        LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(null, LudoMivelSession.CountryCode)
        + amount.ToString("#,0", CultureInfo.InvariantCulture);

    static Color Yellow(float alpha) => new(1, 0.82f, 0, alpha);

    Node? Part(string name) => sheet.FindBelow(Prefix + name);

    Label? Write(string name, string text)
    {
        var label = Part(name)?.Get<Label>();
        label?.Text = text;
        return label;
    }
}
