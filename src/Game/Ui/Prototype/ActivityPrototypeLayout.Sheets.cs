/*
 * Sheets is the last step of LayOut, so the unit is set and the page already placed. An open
 * detail sheet is stacked from measured heights: the heading gives the hero's height, the fields
 * follow, then the actions and an optional note, and the sum sets the scroll content. The filter
 * sheet has fixed places and is laid out whenever it exists, even while its overlay is closed.
 */
using Icon = LudoMivel.Game.ActivityPrototypeIcon.Kind;

namespace LudoMivel.Game;

// The detail sheet and the filter sheet.
public sealed partial class ActivityPrototypeLayout
{
    /// <summary>
    /// Whether the sheet was open at the last layout; the scroll position is reset only on opening,
    /// so later layouts leave the reader's place alone.
    /// </summary>
    bool lastDetail;

    void Sheets()
    {
        var isOpen = DetailOverlay is { Active: true };
        if (isOpen)
        {
            if (Notifications) Safe(DetailSafe);
            else Fill(DetailSafe);
            Details();
            if (!lastDetail) DetailScroll?.VerticalPosition = 1;
            Raise(DetailOverlay!);
        }
        lastDetail = isOpen;
        if (FilterOverlay is { Active: true }) Raise(FilterOverlay);
        if (FilterSheet is not null) FilterLayout();
    }

    /// <summary>Over the page, but under the toast that answers the sheet's own buttons.</summary>
    void Raise(Node overlay)
    {
        overlay.MoveLast();
        // MoveLast orders siblings only, so the toast is moved just when it shares the overlay's
        // parent.
        if (F("HistoryToast") is { } toast && toast.Parent == overlay.Parent) toast.MoveLast();
    }

    void Details()
    {
        if (DetailSafe is null || DetailScroll == null || DetailHero is null) return;
        Put(F("PrototypeDetailHeader")?.Box, 0, 0, 430, HeaderHigh);
        Put(F("PrototypeDetailFooter")?.Box, 0, DetailSafe.Height / unit - FooterHigh, 430, FooterHigh);
        Viewport(DetailScroll, HeaderHigh, FooterHigh, unit);

        // The 27 is the margin below the heading. ShowAmount must start at the heading's end, so
        // it is taken off again there: a title of 24 and a message of 17.6 end at 167.6, for a
        // hero of 194.6, or 273.6 with the amount.
        var hero = DetailHeading() + 27;
        if (Notifications) ShowOpenNotice();
        else hero += ShowAmount(hero - 27);
        Put(DetailHero, 20, 12, 390, hero);

        // Starts at the upper margin of 5; three rows of 46 bring it to 143, and the card to 148
        // with the lower margin.
        var fields = 5f;
        foreach (var row in DetailRows?.Node.Children.Where(IsField).ToArray() ?? []) fields += Field(row, fields);
        Put(DetailFields, 20, hero + 28, 390, fields + 5);
        Put(DetailRows, 17, 0, 356, fields + 5);
        Put(DetailActions, 20, hero + fields + 51, 390, 45);
        Spread(DetailActions, gap: 10, height: 45);

        // The actions end at hero + fields + 96, so 24 remain below them. A note starts 4 higher
        // and is 32 high, and the added 48 leaves 20 under it.
        var end = hero + fields + 120;
        if (F("PrototypeDetailSupportNote") is { } note)
        {
            Put(note.Box, 25, end - 4, 380, 32);
            end += 48;
        }
        Content(DetailScroll, end * unit);
    }

    /// <summary>Icon, type, title and message; answers where they end.</summary>
    float DetailHeading()
    {
        var title = Named(Notifications ? "NotificationsDetailTitle" : "HistoryDetailTitle");
        var message = Named(Notifications ? "NotificationsDetailMessage" : "HistoryDetailSubtitle");
        var (above, below) = (Measure(title, 20, 700, 348, 24, 72), Measure(message, 11, 400, 348, 17.6f, 100000));
        Put(F("PrototypeDetailIcon")?.Box, 167, 27, 56, 56);
        Put(F(Notifications ? "PrototypeDetailType" : "HistoryDetailType")?.Box, 21, 100, 348, 11);
        Put(title?.Box, 21, 121, 348, above);
        Put(message?.Box, 21, above + 126, 348, below);
        // Measure aligns to the left, so centring has to come after it.
        title?.Align = TextAlign.Center;
        message?.Align = TextAlign.Center;
        return above + 126 + below;
    }

    float ShowAmount(float top)
    {
        var (amount, status) = (Named("HistoryDetailAmount"), Named("PrototypeDetailStatus"));
        Put(amount?.Box, 21, top + 18, 348, 35);
        Text(amount, 29, 700, Tone(amount?.Text), TextAlign.Center);
        Put(status?.Box, 135, top + 60, 120, 19);
        // The word must be in place before the next line, which takes the colour from it.
        if (Told?.DetailStatus is { } word) status?.Text = word;
        Text(status, 9, 400, Tone(status?.Text), TextAlign.Center);
        // The status pill's lower edge, 60 + 19, counted from top.
        return 79;
    }

    void ShowOpenNotice()
    {
        // Comes before the early return, so a missing or dashed reference hides its row even when
        // no notice is open.
        F("Row_Reference")?.Active = (Named("NotificationsDetailReference")?.Text).Or("-") is not ("-" or "—");
        if (Told?.OpenNotice is not { } notice) return;
        // Lowered first, so that any casing ends up alike: "REWARD" shows as "REWARD" above and
        // "Reward" in its field. The fallback gives category[0] a letter when the category is
        // missing.
        var category = notice.Category.Or("System").ToLowerInvariant();
        Named("PrototypeDetailType")?.Text = category.ToUpperInvariant();
        Named("PrototypeNotificationCategory")?.Text = char.ToUpperInvariant(category[0]) + category[1..];
        F("PrototypeDetailIcon")?.MaybeBelow(Vector)?.Get<ActivityPrototypeIcon>()?.Shows =
            category.Contains("reward") ? Icon.Gift
            : category.Contains("wallet") ? Icon.Wallet
            : category.Contains("match") ? Icon.Dice
            : Icon.Bell;
    }

    bool IsField(Node row) =>
        row.Active && !row.Name.Contains("Template")
            && row.Name.StartsWith(Notifications ? "Row_" : "HistoryDetailRow_");

    /// <summary>A label and its value; answers the row's height.</summary>
    float Field(Node row, float y)
    {
        StopWriters(row);
        var texts = row.AllBelow<Label>(inactive: true).FindAll(text => text.Enabled);
        var label = texts.Find(text => text.Node.Name == "Label");
        // The value is the last enabled label other than the one named "Label".
        var value = texts.FindLast(text => text != label);
        // The taller text sets the row: a value of 48 beside a label of 16 makes it 78 high, with
        // 15 above and below.
        var high = Math.Max(Measure(label, 11, 400, 130, 16, 100000), Measure(value, 11, 400, 211, 16, 100000));
        value?.Color = White;
        value?.Align = TextAlign.Right;
        Put(row.Box, 0, y, 356, high + 30);
        Put(label?.Box, 0, 15, 130, high);
        Put(value?.Box, 145, 15, 211, high);
        foreach (var graphic in row.EachBelow<Graphic>(inactive: true))
            if (graphic.Node.Name == "Divider")
            {
                Put(graphic.Box, 0, high + 29, 356, 1);
                graphic.Color = Color.Hex("#54708B").WithAlpha(53 / 255f);
            }
            else if (graphic is not Label) graphic.Enabled = false;
        // The divider takes the last of these pixels, so rows can follow without a gap.
        return high + 30;
    }

    void FilterLayout()
    {
        // The sheet may be on its way up or down.
        var place = FilterSheet!.Position;
        // Besides sizing the sheet this moves it to its resting place, which is why the position
        // is written back afterwards.
        FitFilterBase(FilterSheet, out _);
        FilterSheet.Position = place;
        Put(F("PrototypeFilterHeader")?.Box, 21, 23, 388, 40);
        Put(F("PrototypeFilterSubtitle")?.Box, 21, 71, 388, 18);
        FilterScroll?.Box.Stretch(21 * unit, 94 * unit, 21 * unit, 105 * unit);
        Fill(FilterScroll?.Viewport);
        // At its full height of 433 the sheet leaves 433 - 94 - 105 = 234, an exact fit; it
        // scrolls only when the limit of 0.94 of the parent makes it lower.
        Content(FilterScroll, 234 * unit);
        Put(F("PrototypeFilterActions")?.Box, 21, FilterSheet.Height / unit - 71, 388, 45);
    }
}
