namespace LudoMivel.Gallery;

/// <summary>All drawn icons, kind by kind.</summary>
static class IconShelves
{
    static readonly Color gold = AppVisualPalette.GoldRim;

    public static void Build(Node wall)
    {
        Line<HomeReferenceIcon, HomeIcon.Kind>(wall, "Home icons", 100);
        var raised = new Shelf(wall, "Raised and lobby icons", 150, 150);
        raised.Add<HomeReferenceIcon>("Arrow", icon =>
            (icon.Shows, icon.ArrowDepth, icon.Color) = (HomeIcon.Kind.Arrow, 1, gold));
        raised.Add<HomeReferenceIcon>("Wallet", icon => (icon.Shows, icon.WalletDepth) = (HomeIcon.Kind.Wallet, 1));
        raised.Add<HomeLobbyIcon>("Lobby wallet", icon => (icon.Shows, icon.Color) = (HomeIcon.Kind.Wallet, gold));
        raised.Add<HomeLobbyIcon>("Lobby gear", icon => icon.Shows = HomeIcon.Kind.Gear);

        var sheet = new Shelf(wall, "Settings sheet", 110, 110);
        foreach (var symbol in Enum.GetValues<SettingsSheetIconV5.Symbol>())
            sheet.Add<SettingsSheetIconV5>($"{symbol}", icon => (icon.Shows, icon.Color) = (symbol, gold));

        Line<SettingsFullPageIcon, SettingsFullPageIcon.Kind>(wall, "Settings pages", 100);
        Line<ActivityPrototypeIcon, ActivityPrototypeIcon.Kind>(wall, "History and results", 100);
        Line<ProfilePrototypeGraphic, ProfilePrototypeGraphic.Shape>(
            wall, "Profile", 100, until: ProfilePrototypeGraphic.Shape.HeroRings);

        var results = new Shelf(wall, "Results", 230, 230);
        foreach (var (kind, color) in new[]
        {
            (ActivityPrototypeIcon.Kind.PracticeVictory, ActivityPrototypeLayout.Gold),
            (ActivityPrototypeIcon.Kind.PracticeDefeat, ActivityPrototypeLayout.Blue),
            (ActivityPrototypeIcon.Kind.PracticeDraw, ActivityPrototypeLayout.Muted),
            (ActivityPrototypeIcon.Kind.MatchDefeat, ActivityPrototypeLayout.Red),
        }) results.Add<ActivityPrototypeIcon>($"{kind}", icon => (icon.Shows, icon.Color) = (kind, color));

        Line<ResultSign, ResultSign.Kind>(wall, "Results, before MrMivel took them", 230);

        var relief = new Shelf(wall, "Relief", 110, 110);
        foreach (var kind in Enum.GetValues<SettingsFullPageIcon.Kind>()[^8..])
        {
            var place = relief.Place($"{kind}");
            place.Add<IconRelief>();
            place.Add<SettingsFullPageIcon>(icon => (icon.Shows, icon.Color) = (kind, gold));
        }

        // Both were left tilted and small; the second is put back.
        var rest = new Shelf(wall, "At rest", 110, 110);
        Tilted(rest, "Left tilted");
        Tilted(rest, "Put back").Add<IconIdleMotion>();
    }

    static Node Tilted(Shelf shelf, string name)
    {
        var icon = shelf.Place(name).Filled("Icon");
        icon.Add<SettingsFullPageIcon>(sign => (sign.Shows, sign.Color) = (SettingsFullPageIcon.Kind.Gift, gold));
        (icon.Box.Turn, icon.Box.Scale) = (30, new(0.7f));
        return icon;
    }

    static void Line<TIcon, TKind>(Node wall, string title, float size, TKind? until = null)
        where TIcon : LineIcon<TKind>, new() where TKind : struct, Enum
    {
        var shelf = new Shelf(wall, title, size, size);
        foreach (var kind in Enum.GetValues<TKind>())
        {
            if (kind.Equals(until)) break;
            shelf.Add<TIcon>($"{kind}", icon => (icon.Shows, icon.Color) = (kind, AppVisualPalette.Text));
        }
    }
}
