using System.Text;

namespace LudoMivel.Game;

/// <summary>The fields that are sent together, and where to.</summary>
public sealed class PageForm(Uri? action, bool posts)
{
    public List<PageField> Fields { get; } = [];

    /// <summary>Its first button, which Enter presses.</summary>
    public PageTarget? Default { get; set; }

    public PageRequest? RequestOf(PageTarget button)
    {
        if ((button.Address ?? action) is not { } address) return null;
        var filled = HttpBody.Form(Fields.Where(field => field is { IsDisabled: false, Value: not null })
            .Select(field => KeyValuePair.Create(field.Name, field.Value!))
            .Append(new(button.Name, button.Value))
            .Where(pair => pair.Key != ""));
        return posts
            ? new(address, filled)
            : new(new Uri($"{address.GetLeftPart(UriPartial.Path)}?{Encoding.ASCII.GetString(filled.Content)}"));
    }

    /// <summary>What the player has entered and may find again. Secrets and the page's own values are not.</summary>
    public IEnumerable<PageField> Entries => Fields.Where(entry => entry is
    {
        Name: not "", IsReadOnly: false, IsDisabled: false, Kind: not (PageFieldKind.Hidden or PageFieldKind.Password),
    });

    public void Refill(ILookup<string, string> entered)
    {
        foreach (var field in Entries)
            field.Value = entered[field.Name].FirstOrDefault(value =>
                field.Options.Count == 0 || field.Options.Exists(option => option.Value == value))
                ?? (field.Kind == PageFieldKind.Tick ? null : field.Value);
    }
}
