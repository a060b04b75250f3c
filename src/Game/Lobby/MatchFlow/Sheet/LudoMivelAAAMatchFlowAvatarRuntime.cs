/*
 * Writes roster names into the sheet's rows and finds each row a face: a shipped sprite by id,
 * else a cached one by address, else a download. Bind may run again and again, as requestedKeys
 * remembers each row's address and keeps ShowFace from asking twice. The same key lets Receive
 * drop a picture that arrives after its row has changed. SpriteCache is static, so all sheets of a
 * run share it.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Gives the seats of a match-flow sheet their players' names and faces.</summary>
[Single]
public sealed class LudoMivelAAAMatchFlowAvatarRuntime : Component
{
    /// <summary>
    /// Beyond this, the sprite stored first is dropped, however recently it was shown.
    /// </summary>
    const int MostCached = 32;

    static readonly string[] Folders = ["", "UI/Avatars/", "Sprites/Avatars/", "Profile/Avatars/"];
    static readonly PerRun<OrderedDictionary<string, Sprite>> SpriteCache = new(() => []);

    // By row: the address that is on its way, has failed or is shown.
    readonly string?[] requestedKeys = new string?[SheetSeat.Most];

    /// <summary>
    /// The component is added once and then found again, so its requestedKeys outlast repeated
    /// calls for the same panel.
    /// </summary>
    public static void Apply(Node? panel, FlowMode mode) =>
        panel.OrNull()?.GetOrAdd<LudoMivelAAAMatchFlowAvatarRuntime>().Bind(panel!, mode);

    public void Bind(Node panel, FlowMode mode)
    {
        foreach (var (index, seat) in SheetSeat.Of(panel, mode.Seats))
        {
            if (!LudoMivelAAAMatchFlowLiveRoster.TryGetSeatProfile(mode, index, out var name, out var id, out var url))
            {
                // Free games and solo runs have no roster. Any other face is left from the last search.
                var own = index == 0 ? PlayerDataManager.Instance?.PlayerAvatar : null;
                if (own != null) LudoMivelAvatarRuntime.EnsurePhotoLayer(seat.Avatar, SheetSeat.PhotoName, 3);
                if (seat.Photo is not null) ApplySprite(seat, own);
                // Forgetting the address also makes a download still under way fail the check in
                // Receive, so it cannot paint this row later.
                requestedKeys[index] = null;
                continue;
            }
            // Only initials and name change; subtitle and badge are written back as they read,
            // because Write takes a whole row.
            if (name != "")
                seat.Write(new(SeatNames.Initial(name), name, seat.Subtitle.Reads, seat.BadgeText.Reads));
            if (LudoMivelAvatarRuntime.EnsurePhotoLayer(seat.Avatar, SheetSeat.PhotoName, inset: 3) is not null)
                ShowFace(index, seat, id, url);
        }
    }

    void ShowFace(int index, SheetSeat seat, string id, string url)
    {
        // A shipped face wins over the address, which is then "". An id serves as the address only
        // if the url is empty and the id looks like one.
        var shipped = LoadAvatarSpriteFromId(id);
        var address =
            shipped is null ? LudoMivelAvatarRuntime.ResolveAvatarUrl(url.Or(LooksLikeUrl(id) ? id : "")) : "";
        var face = shipped ?? SpriteCache.Value.GetValueOrDefault(address);
        // Runs with null as well, so the previous player's face does not stay while the new one
        // loads.
        ApplySprite(seat, face);
        if (requestedKeys[index] == address) return;
        // Set before the download starts, so an answer that comes at once already finds its key.
        // It also stays after a failure, so the next Bind does not ask again for the same address.
        requestedKeys[index] = address;
        if (face is null && address != "") AvatarDownload.Start(address, call => Receive(call, index, seat, address));
    }

    void Receive(HttpCall call, int index, SheetSeat seat, string address)
    {
        // A call that succeeds but yields no sprite ends here without a warning; only a failed
        // call is logged.
        if (LudoMivelAvatarRuntime.CreateSprite(AvatarDownload.Read(call)) is not { } face)
        {
            if (!call.Success) Log.Warning($"[MatchFlowAvatar] Avatar load failed. row={index} error={call.Error}");
            return;
        }
        if (SpriteCache.Value.Count >= MostCached) SpriteCache.Value.RemoveAt(0);
        // Stored even if the row has moved on, so a later Bind finds the face without a download.
        SpriteCache.Value[address] = face;
        // The row may have gone to another player meanwhile.
        if (!IsDestroyed && requestedKeys[index] == address) ApplySprite(seat, face);
    }

    static void ApplySprite(SheetSeat seat, Sprite? face) =>
        LudoMivelAvatarRuntime.Apply(seat.Photo, seat.Initials?.Get<Label>(), face);

    /// <summary>The id is a stranger's: a name, never a path.</summary>
    static Sprite? LoadAvatarSpriteFromId(string id) =>
        id == "" || !id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-')
            ? null
            : LudoMivelAvatarRuntime.Shipped(id)
                ?? Folders.Select(folder => App.Resources.Sprite(folder + id)).FirstOrDefault(face => face != null);

    /// <summary>
    /// Such an id holds characters that LoadAvatarSpriteFromId turns down, so it reaches the
    /// address path and not the resources.
    /// </summary>
    static bool LooksLikeUrl(string id) => id.StartsWith('/') || WebAddress.Parse(id) is not null;
}
