/*
 * Supplies the card that announces a cup winner. Join stores Build as the pop-up's AuthoredView,
 * and Build then makes a hidden overlay on the node it is given: a dimmed screen, a scrolling card
 * and fireworks. The labels are kept in a MivelCupWinnerPrototypeView. The returned WinnerView
 * exposes the same labels and the buttons, and its Bind passes a winner's data on to that view.
 * Build is private, so Join is the way to it.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The card of the winner pop-up.</summary>
static class MivelCupWinnerCard
{
    /// <summary>
    /// The fixed positions below fit a width of 386, as in 22 + 342 + 22 for the lines and 141 +
    /// 104 + 141 for the portrait, so they have to change along with the card's width.
    /// </summary>
    const float Width = MivelCupWinnerPrototypeView.CardWidth;

    public static void Join() => LudoMivelPublicWinnerAnnouncementPopup.AuthoredView.Value = Build;

    static WinnerView Build(Node popup)
    {
        var root = popup.Filled("MivelCupWinnerPopup").Hidden();
        root.Tint(new(0.01f, 0.03f, 0.07f, 0.86f), takesHits: true);
        var view = root.Add<MivelCupWinnerPrototypeView>();
        var (page, safe) = (view.Page, root.Filled("Safe"));
        var face = page.Face(safe.Item("WinnerCard"), radius: 26);
        face.PrototypeRim = Color.Hex("#B99A55");
        (view.safe, view.card) = (safe.Box, face.Box);
        view.scroll = MivelCupPopups.Scroll(face.Node.Filled("Scroll"));
        // Added after the card, so it lies over it; without TakesHits = false it would catch the
        // presses meant for the buttons.
        view.fireworks = safe.Filled("Fireworks")
            .Add<MivelCupWinnerGraphic>(sparks => (sparks.Celebration, sparks.TakesHits) = (true, false));
        var content = view.scroll.Content!.Node;

        page.Placed(content, "Art", 0, 0, Width, 176).Add<MivelCupWinnerGraphic>().TakesHits = false;
        // Overlaps the art, which ends at 176, and is therefore added after it.
        var initial = Portrait(view, page.Placed(content, "Portrait", 141, 59, 104, 104));
        view.eyebrow = Line("Eyebrow", 180, 18, 11, 700, Gold);
        view.title = Line("Title", 201, 36, 26, 700, White);
        view.player = Line("Player", 243, 30, 21, 700, Gold);
        // Flag and country get no position here; the lines around them leave 273 to 316 free. Wrap
        // is off to keep the country on one line.
        view.flag = content.Item("Flag").Add<TexturePicture>();
        view.country = page.Write(content.Item("Country"), 13, 400, Muted, TextAlign.Left);
        view.country.Wrap = false;
        view.prize = Line("Prize", 316, 48, 36, 700, Gold);
        view.caption = Line("Caption", 366, 18, 11, 700, Muted);
        var details = page.Face(page.Placed(content, "Details", 22, 402, 342, 128), radius: 16).Node;
        (view.tournament, view.score) = (Detail(0, "Tournament"), Detail(2, "Score"));
        // Row 1 sits between the two rows made just before. Its wording is fixed, so the label is
        // not kept.
        Detail(1, "Position").Text = "1st Place";

        var leaders =
            page.Button(page.Placed(content, "WinnerLeaders", 22, 548, 342, 50), "View leaderboard", 15, gold: true);
        var home = page.Button(page.Placed(content, "WinnerHome", 22, 608, 342, 46), "Continue", 14);
        view.fine = Line("Fine", 662, 34, 11, 400, Muted);
        var close = page.Placed(content, "WinnerClose", 328, 12, CloseCross.Side, CloseCross.Side).Crossed();
        // The buttons are handed over without handlers. Bind unpacks the news into the view's own
        // Bind.
        return new(face.Node, view.photo, initial, view.eyebrow, view.title, view.player, view.score, view.prize, home)
        {
            Close = page.IconButton(close),
            Leaderboard = leaders,
            Fine = view.fine,
            SetPresented = view.SetPresented,
            Bind = news => view.Bind(news.EventTitle, news.PlayerName, news.CountryCode, news.CountryName, news.Score,
                news.Reward, news.IsMivelCup),
        };

        Label Line(string name, float y, float height, float size, int weight, Color color) =>
            page.Text(content, name, new(22, y, 342, height), size, weight, color, TextAlign.Center);

        // Rows are 35 apart: row 2 starts at 13 + 70 = 83 and ends at 115, leaving 13 of the
        // card's 128, the same as at the top.
        Label Detail(int row, string caption)
        {
            page.Text(details, "Caption", new(16, 13 + 35 * row, 110, 32), 13, 400, Muted).Text = caption;
            return page.Text(details, "Value", new(126, 13 + 35 * row, 200, 32), 14, 600, White, TextAlign.Right);
        }
    }

    /// <summary>
    /// Sets view.photo and returns the label for the initial. A radius of 52, half of 104, makes
    /// the face a full circle.
    /// </summary>
    static Label Portrait(MivelCupWinnerPrototypeView view, Node ring)
    {
        view.Page.Face(ring, radius: 52).PrototypeRim = Gold;
        // The inset of 4 leaves the gold rim uncovered and a crop of 104 - 8 = 96.
        var crop = view.Page.Filled(ring, "AvatarCrop", 4, 4, 4, 4);
        // The disc gives the clip its shape and is not drawn itself. Its radius of 1000 is far
        // beyond half of 96, so it stays round if the crop is resized.
        crop.Add<RoundedHeroMask>(disc => (disc.Radius, disc.TakesHits) = (1000, false));
        crop.Add<ClipShape>().ShowsGraphic = false;
        view.photo = crop.Filled("AvatarPhoto").Add<Picture>(picture => picture.TakesHits = false);
        // The photo is scaled to cover the whole crop whatever its proportions, and the clip
        // removes what sticks out.
        view.photo.Node.Add<KeepAspect>(fit => fit.Mode = AspectMode.EnvelopeParent);
        return view.Page.Write(crop.Filled("Initial"), 34, 700, Gold);
    }
}
