using static LudoMivel.Game.ActivityPrototypeLayout;
using Rectangle = LudoMivel.Engine.Box;

namespace LudoMivel.Game;

/// <summary>Lays out the review overlay that the money pages share: as a page of its own, or as a sheet.</summary>
public sealed class MoneyReviewLayout
{
    public required Node overlay;
    public required Rectangle safe, sheet, header, actions, rowsPanel;
    public required ScrollView scroll;
    public required Label title, subtitle;
    public required Button close, edit, confirm;
    public required (Rectangle Box, Label Label, Label Value)[] rows;
    public PrototypePage parts = new();

    /// <summary>Only the page has these.</summary>
    public Rectangle? hero, footer;

    public Label? heroAmount;

    float styledUnit;

    public void Review()
    {
        if (Fit() is not (> 0 and var u)) return;
        var titleHeight = Measure(title, 326, least: 25, u);
        var noteHeight = Measure(subtitle, 388, least: 18, u);
        var top = Math.Max(titleHeight, 40) + 37;
        var list = PlaceRows(width: 388, least: 43, labelX: 14, valueX: 146, u);
        var height = Math.Min(safe.Height / u - 12, top + noteHeight + 18 + list + 90);

        At(title.Box, 21, 25, 326, titleHeight, u);
        At(close.Box, 369, 21, 40, 40, u);
        At(subtitle.Box, 0, 0, 388, noteHeight, u);
        subtitle.Color = Muted;
        At(rowsPanel, 0, noteHeight + 18, 388, list, u);
        sheet.At(Anchor.Bottom, Vector2.Zero, new(safe.Width, u * height));
        At(header, 0, 0, 430, top, u);
        At(scroll.Box, 21, top, 388, Math.Max(40, height - top - 70), u);
        Content(scroll, u * (noteHeight + 18 + list + 8));
        At(actions, 21, height - 70, 388, 70, u);
        PlaceButtons(width: 388, editWidth: 188, confirmX: 200, height: 46, u);
    }

    public void NativeReview(bool withdraw)
    {
        if (Fit() is not (> 0 and var u)) return;
        if (rows.Length >= 3) heroAmount?.Text = rows[2].Value.Text;
        if (rows.Length >= 5)
            (rows[2].Label.Text, rows[4].Label.Text) =
                withdraw ? ("Wallet debit", "You receive") : ("Amount to add", "Wallet credit");

        var height = safe.Height / u;
        var titleHeight = Measure(title, 285, least: 33, u);
        var noteHeight = Measure(subtitle, 356, least: 30, u);
        var top = Math.Max(87, titleHeight + 42);
        var list = PlaceRows(width: 390, least: 52, labelX: 17, valueX: 150, u);

        sheet.Stretch();
        At(header, 0, 0, 430, top, u);
        At(title.Box, 72, 23, 286, titleHeight, u);
        At(close.Box, 20, 24, 40, 40, u);
        At(hero, 0, 10, 390, 118, u);
        At(hero?.Node.MaybeChild("NativeReviewEyebrow")?.Box, 20, 20, 350, 16, u);
        At(heroAmount?.Box, 20, 46, 350, 38, u);
        At(subtitle.Box, 17, 151, 356, noteHeight, u);
        At(rowsPanel, 0, noteHeight + 169, 390, list, u);
        At(scroll.Box, 20, top, 390, Math.Max(60, height - top - 118), u);
        Content(scroll, u * (noteHeight + 169 + list + 20));
        At(actions, 20, height - 118, 390, 86, u);
        PlaceButtons(width: 390, editWidth: 120, confirmX: 130, height: 48, u);
        At(footer, 0, height - 32, 430, 32, u);
    }

    static float Measure(Label text, float width, float least, float u) =>
        Math.Max(least, text.HeightAt(width * u) / u);

    /// <summary>The unit; 0 while there is nothing to lay out.</summary>
    float Fit()
    {
        if (!overlay.IsActive) return 0;
        HomePrototypeLayout.CanvasBounds(overlay.Box);
        HomePrototypeLayout.PhysicalSafe(safe);
        var u = safe.Width / PrototypeWidth;
        if (u > 0 && u != styledUnit) MoneyPrototypeLayout.Dress(parts, styledUnit = u);
        foreach (var control in parts.Controls) control.Paint();
        safe.Node.Parent?.MoveLast();
        return u;
    }

    /// <summary>Answers their height.</summary>
    float PlaceRows(float width, float least, float labelX, float valueX, float u)
    {
        var y = 0f;
        foreach (var (row, label, value) in rows)
        {
            if (!row.Node.Active) continue;
            var text = Math.Max(Measure(label, 120, least - 24, u), Measure(value, 222, 0, u));
            At(row, 0, y, width, text + 24, u);
            At(label.Box, labelX, 12, 120, text, u);
            At(value.Box, valueX, 12, width - labelX - valueX, text, u);
            y += text + 24;
        }
        return y;
    }

    void PlaceButtons(float width, float editWidth, float confirmX, float height, float u)
    {
        if (!edit.Node.Active) editWidth = confirmX = 0;
        At(edit.Box, 0, 10, editWidth, height, u);
        At(confirm.Box, confirmX, 10, width - confirmX, height, u);
    }
}
