namespace LudoMivel.Game.Legacy;

/// <summary>Tickets that never leave the device, newest first, as one document under a key of the settings.</summary>
static class DeviceTickets
{
    public const string NotSent = "Not sent to support.", Saved = "Saved on this device. " + NotSent;

    public static List<T> Load<T>(string key) where T : class
    {
        var text = App.Settings.GetText(key);
        if (text.IsBlank()) return [];
        if (Json.Read<TicketStore<T>>(text) is { } store) return [.. store.tickets.OfType<T>()];

        // What a player wrote may still be in there.
        App.Settings.SetText(key + ".unreadable", text);
        App.Settings.Delete(key);
        App.Settings.Save();
        return [];
    }

    public static void File<T>(string key, T ticket) where T : class
    {
        App.Settings.SetText(key, Json.Write(new TicketStore<T> { tickets = [ticket, .. Load<T>(key)] }));
        App.Settings.Save();
    }

    public static string NewId(string form) => "LM-" + App.Clock.UtcNow.ToString(form, Invariant);

    public static string Now(string form) => App.Clock.LocalNow.ToString(form, Invariant);

    static IFormatProvider Invariant => System.Globalization.CultureInfo.InvariantCulture;

    sealed class TicketStore<T>
    {
        public List<T> tickets = [];
    }
}
