namespace LudoMivel.Game;

/// <summary>Reads the data of a push message.</summary>
static class PushData
{
    extension(IReadOnlyDictionary<string, string> data)
    {
        /// <summary>The first of these that is not blank; else empty.</summary>
        public string Text(params ReadOnlySpan<string> keys)
        {
            foreach (var key in keys)
                if (data.GetValueOrDefault(key).Or("") is not "" and var value) return value;
            return "";
        }

        public long Id(params ReadOnlySpan<string> keys) => long.TryParse(data.Text(keys), out var id) ? id : 0;

        /// <summary>What a banner and a tapped message both carry.</summary>
        public NotificationActionPayload Payload() => new()
        {
            offer_id = data.Id("offer_id"),
            coin_pack_id = data.Id("coin_pack_id"),
            match_id = data.Id("match_id"),
            event_id = data.Id("event_id"),
            ticket_id = data.Id("ticket_id"),
            transaction_id = data.Id("transaction_id"),
            mode_key = data.Text("mode_key"),
            order_ref = data.Text("order_ref", "reference"),
        };
    }
}
