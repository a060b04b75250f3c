namespace LudoMivel.Game;

public sealed partial class DeviceLinkedPrototypeView
{
    const float PageTop = 112, Side = 23;

    public void Apply()
    {
        var (safe, content) = (scroll.Box.Parent!, scroll.Content!.Node);
        HomePrototypeLayout.PhysicalSafe(safe);
        var column = LoginColumn.In(login.safe);
        var unit = column.Unit;
        if (unit <= 0) return;
        foreach (var (text, size, smallest) in sizes) column.Size(text, size, smallest);
        foreach (var surface in Node.EachBelow<ProfileCardSurface>()) column.Round(surface);

        var wide = Math.Min(safe.Width / unit - 44, 386);
        var (emblem, inner) = (content.Child("Emblem")!, wide - 2 * Side);
        column.At(emblem.Box, (wide - 67) / 2, 26, 67, 67);
        column.At(BoxOf(emblem, "PhoneLock"), 16, 16, 35, 35);
        var pageHeight = RequestVisible ? PlaceRequest(column, inner) : PlaceOptions(column, inner);
        var high = column.At((RequestVisible ? request : main).Box, Side, PageTop, inner, pageHeight) + Side;
        var room = safe.Height - 44 * unit;
        scroll.Box.SizeDelta = new(wide * unit, Math.Min(high * unit, room));
        column.Hold(scroll, wide, high, room);
    }

    static Box BoxOf(Node parent, string name) => parent.Child(name)!.Box;

    static Label TextOf(Node parent, string name) => parent.Child(name)!.Get<Label>()!;

    static float PlaceHead(LoginColumn column, Node page, Label headline, Label explanation, float width)
    {
        var y = column.Flow(TextOf(page, "Eyebrow"), 0, 0, width, least: 14);
        y = column.Flow(headline, 0, y + 11, width);
        return column.Flow(explanation, 0, y + 11, width);
    }

    float PlaceOptions(LoginColumn column, float width)
    {
        var y = PlaceHead(column, main, title, copy, width);
        var account = main.Child("LinkedAccount")!;
        column.At(account.Box, 0, y + 20, width, 68);
        column.At(BoxOf(account, "AccountIcon"), 15, 16, 36, 36);
        column.At(BoxOf(account.Child("AccountIcon")!, "Envelope"), 8, 8, 20, 20);
        column.Flow(TextOf(account, "AccountCaption"), 63, 15, width - 78, least: 13);
        column.At(linked.Box, 63, 33, width - 78, 20);
        column.At(BoxOf(main, "InfoIcon"), 0, y + 106, 13, 13);
        y = column.Flow(info, 22, y + 104, width - 22);
        column.At(useLinked.Box, 0, y + 22, width, 46);
        column.At(change.Box, 0, y + 78, width, 46);
        column.At(BoxOf(main, "Support"), 0, y + 134, width, 26);
        return column.Flow(TextOf(main, "Fine"), 0, y + 175, width);
    }

    float PlaceRequest(LoginColumn column, float width)
    {
        var y = PlaceHead(column, request, requestTitle, TextOf(request, "RequestCopy"), width);
        y = column.Flow(requested, 0, y + 16, width);
        y = column.Flow(manager.requestStatusText!, 0, y + 14, width, least: 64);
        column.At(manager.requestAdminChangeButton!.Box, 0, y + 20, width, 46);
        column.At(manager.closePanelButton!.Box, 0, y + 76, width, 46);
        return column.Flow(TextOf(request, "RequestFine"), 0, y + 137, width);
    }
}
