using static LudoMivel.Game.ActivityPrototypeLayout;
using Rectangle = LudoMivel.Engine.Box;

namespace LudoMivel.Game;

/// <summary>Lays a money page out on a grid 430 wide, and keeps its faces in step with its form.</summary>
public sealed class MoneyPrototypeLayout
{
    public bool enabled, withdraw, nativeFlow;

    public Rectangle? safe, header, hero, amountSection, amountCard, methodSection, methodCard, summarySection;
    public Rectangle? summaryCard, status, dock, footer;
    public ScrollView? scroll;
    public Graphic? background;
    public InputField? amount;
    public DropDown? method;
    public Label? currency, methodValue, actionCaption, summaryAmount, figure, walletStatus;

    /// <summary>The boxes, types, faces and controls inside the blocks.</summary>
    public PrototypePage parts = new();

    public List<MoneyChip> chips = [];

    /// <summary>Stacked under the method card, each as high as it wants.</summary>
    public List<Rectangle> nativeFields = [];

    public LudoMivelAAAWithdrawPanelBackendBinder? withdrawAuthority;
    public MoneyReviewLayout? review;

    float styledUnit;
    string? readAmount, readSummary, readFigure;
    decimal typed;

    /// <summary>The profile that owns an object; the review overlay is the deposit page's.</summary>
    public static MoneyPrototypeLayout? For(Node? node)
    {
        for (; node is not null; node = node.Parent)
        {
            var view = node.Name != "WalletV3ReviewOverlay"
                ? node.Get<MoneyView>()
                : node.GetAbove<LudoMivelAAAWalletV3Controller>(inactive: true)?.Node
                    .GetBelow<DepositReferenceView>(inactive: true);
            if (view is { Screen: ScreenKind.Money }) return view.Prototype;
        }
        return null;
    }

    public Font FontFor(Label text) => parts.FontFor(text);

    public void Apply()
    {
        if (!enabled || safe is null) return;
        HomePrototypeLayout.PhysicalSafe(safe);
        var u = safe.Width / PrototypeWidth;
        if (u <= 0) return;

        PlaceFrame(safe.Height / u, u);
        // Only for a new size: the kit has the last word on a caption, and the two would take turns.
        if (u != styledUnit) Dress(parts, styledUnit = u);
        PlaceContent(u);
        methodValue?.Text = method.ChosenText() is not "" and var chosen ? chosen : "Not selected";
        PlaceCurrency(u);
        Paint();
        if (nativeFlow) review?.NativeReview(withdraw);
        else review?.Review();
    }

    /// <summary>Gives a page's boxes, texts and faces their size.</summary>
    public static void Dress(PrototypePage parts, float u)
    {
        parts.Apply(u, smallest: 0.8f);
        // A translation or a large amount shrinks before it is cut.
        foreach (var (text, size, _) in parts.Types)
            (text.Overflow, text.MinSize) = (TextOverflow.Ellipsis, Math.Min(text.MinSize, 0.8f * size * u));
    }

    void PlaceFrame(float height, float u)
    {
        At(header, 0, 0, 430, 87, u);
        At(footer, 0, height - 32, 430, 32, u);
        At(dock, 0, height - 120, 430, 88, u);
        Viewport(scroll, 87, 120, u);
        FullBleed(background);
    }

    void PlaceContent(float u)
    {
        var y = 415f + (withdraw ? 281 : 144);
        At(hero, 20, 10, 390, 118, u);
        At(amountSection, 22, 151, 386, 17, u);
        At(amountCard, 20, 179, 390, 185, u);
        At(methodSection, 22, 387, 386, 17, u);
        At(methodCard, 20, 415, 390, y - 415, u);
        foreach (var row in nativeFields)
        {
            if (!row.Node.Active) continue;
            var height = Math.Max(24, Layout.PreferredHeight(row) / u);
            At(row, 37, y + 12, 356, height, u);
            y += 12 + height;
        }
        At(summarySection, 22, y + 23, 386, 17, u);
        At(summaryCard, 20, y + 51, 390, 139, u);

        var line = Math.Max(34, (walletStatus?.HeightAt(330 * u) ?? 0) / u);
        var card = walletStatus is null ? 59 : line + 26;
        At(walletStatus?.Box, 43, 13, 330, line, u);
        At(status, 20, y + 205, 390, card, u);
        Content(scroll, u * (y + 225 + card));
    }

    /// <summary>
    /// The sign in the amount field is that of the page's large figure, which is known first, or else the summary's.
    /// </summary>
    void PlaceCurrency(float u)
    {
        if (currency is null) return;
        if (summaryAmount?.Text != readSummary || figure?.Text != readFigure)
            currency.Text = SignOf(readFigure = figure?.Text).Or(SignOf(readSummary = summaryAmount?.Text));
        var width = currency.Text == "" ? 0 : MathF.Ceiling(currency.PreferredWidth / u) + 1;
        At(currency.Box, 14, 0, width, 56, u);
        amount?.Viewport?.Stretch(left: u * (width > 0 ? width + 24 : 14), right: u * 14);
    }

    /// <summary>"Sign in" and a dash have none.</summary>
    static string SignOf(string? sum) =>
        sum.AsSpan().IndexOfAnyInRange('0', '9') is > 0 and var figure ? sum![..figure].Trim() : "";

    void Paint()
    {
        foreach (var control in parts.Controls)
            if (control.Button.Node.Name == "WalletAddAccountButton") LabelInk.Ask(control.Label, Gold);
            else control.Paint();

        if (amount?.Text != readAmount) typed = WalletAmountInput.ParseOrZero(readAmount = amount?.Text);
        foreach (var chip in chips) chip.Follow(typed, withdrawAuthority?.WithdrawableBalance);
        actionCaption?.Text = withdraw ? "Review withdrawal" : nativeFlow ? "Review payment" : "Continue";
        LabelInk.Ask(actionCaption, Color.Black);
    }
}
