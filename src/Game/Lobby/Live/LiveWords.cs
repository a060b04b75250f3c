namespace LudoMivel.Game;

/// <summary>Small things that all of home's live content says.</summary>
static class LiveWords
{
    public static string InCountry(string path) =>
        $"{path}?country_code={Uri.EscapeDataString(LudoMivelSession.CountryCode)}";

    extension(LudoMivelBackendResult result)
    {
        public bool HasBody => result.Success && !result.Body.IsBlank();

        /// <summary>None for a failure, and with a warning for a body that is no such record.</summary>
        public T? Read<T>(string warning) where T : class
        {
            if (!result.HasBody) return null;
            var record = Json.Read<T>(result.Body);
            if (record is null) Log.Warning($"{warning}The reply is no {typeof(T).Name}.");
            return record;
        }
    }
}
