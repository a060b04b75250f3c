/*
 * Turns controls into PageField and PageTarget objects and gathers them by the form that owns
 * them. PageReader calls Field and Button as it meets each control, and FormOf makes a form when
 * its first control is read. Forms is therefore complete only after the whole page has been
 * walked, and the order of the calls decides the order of fields and which button is the default.
 */
using AngleSharp.Dom;
using AngleSharp.Html.Dom;

namespace LudoMivel.Game;

/// <summary>Reads the controls of a page into its forms.</summary>
sealed class PageFormReader(IDocument document, Uri page)
{
    /// <summary>
    /// Keyed by the form element, or by the document's root for controls outside a form.
    /// </summary>
    readonly Dictionary<IElement, PageForm> forms = [];

    readonly ILookup<string, IElement> labels =
        document.QuerySelectorAll("label[for]").ToLookup(label => label.Attribute("for"));

    public IReadOnlyList<PageForm> Forms => [.. forms.Values];

    /// <summary>Null for a button that sends nothing.</summary>
    public PageTarget? Button(IElement button)
    {
        if (button.HasAttribute("disabled") || button.Attribute("type").Word() is "button" or "reset") return null;
        var form = FormOf(button);
        var target = new PageTarget(
            button.Address("formaction", page), form, button.Attribute("name"), button.Attribute("value"))
        {
            SkipsChecks = button.HasAttribute("formnovalidate"),
        };
        // The first button read for a form stays its default; disabled ones never get this far.
        form.Default ??= target;
        return target;
    }

    /// <summary>Null for what takes no room of its own: a hidden value, or a further option of a choice.</summary>
    public PageField? Field(IElement control)
    {
        // FormOf comes first because the search for an earlier radio needs the form's fields.
        var (form, kind, name) = (FormOf(control), KindOf(control), control.Attribute("name"));
        var (caption, hint) = LabelOf(control)?.Wording ?? (control.Attribute("aria-label"), "");
        // Radios of one name in one form share a field. The first sets its attributes, and later
        // ones only add an option.
        var choice = kind == PageFieldKind.Choice ? form.Fields.Find(f => f.Kind == kind && f.Name == name) : null;
        var isBox = kind is PageFieldKind.Tick or PageFieldKind.Choice;
        var field = choice ?? new(kind, name)
        {
            Caption = isBox ? "" : caption,
            Hint = isBox ? "" : hint,
            Placeholder = control.Attribute("placeholder"),
            IsRequired = control.HasAttribute("required"),
            IsReadOnly = control.HasAttribute("readonly"),
            IsDisabled = control.HasAttribute("disabled") && kind != PageFieldKind.Choice,
            Longest = control.Count("maxlength"),
            Shortest = control.Count("minlength"),
            Least = control.Figure("min"),
            Most = control.Figure("max"),
        };
        // The words beside a box belong to its option, not to the field, whose caption stays
        // empty. A box without a value sends "on", as HTML has it.
        if (isBox) AddBox(field, control, new(control.GetAttribute("value") ?? "on", caption, hint));
        else if (control is IHtmlSelectElement select) AddOptions(field, select);
        else field.Value = kind == PageFieldKind.LongText ? control.TextContent : control.Attribute("value");
        // The shared field is already in the form and on the page; adding it again would send its
        // value twice.
        if (choice is not null) return null;
        form.Fields.Add(field);
        return kind == PageFieldKind.Hidden ? null : field;
    }

    static void AddBox(PageField field, IElement box, PageOption option)
    {
        // A disabled radio is left out by itself, while the field stays open for the others.
        if (field.Kind == PageFieldKind.Choice && box.HasAttribute("disabled")) return;
        field.Options.Add(option);
        if (box.HasAttribute("checked")) field.Value = option.Value;
    }

    static void AddOptions(PageField field, IHtmlSelectElement select)
    {
        foreach (var option in select.Options)
        {
            var isSelected = option.HasAttribute("selected");
            // A disabled option is kept only if it is selected, as with a "Choose one" line at the
            // top.
            if (option.IsDisabled && !isSelected) continue;
            var title = option.Wording.Title;
            field.Options.Add(new(option.GetAttribute("value") ?? title, title));
            // The first option kept is the value until a selected one replaces it; of several
            // selected, the last wins. With A, B selected and C, the value goes from A to B and
            // stays there.
            if (isSelected || field.Value is null) field.Value = field.Options[^1].Value;
        }
    }

    /// <summary>
    /// The element's name goes before its type, and an input of another type, such as "tel", is
    /// taken as text.
    /// </summary>
    static PageFieldKind KindOf(IElement control) => (control.LocalName, control.Attribute("type").Word()) switch
    {
        ("select", _) => PageFieldKind.Select,
        ("textarea", _) => PageFieldKind.LongText,
        (_, "hidden") => PageFieldKind.Hidden,
        (_, "checkbox") => PageFieldKind.Tick,
        (_, "radio") => PageFieldKind.Choice,
        (_, "email") => PageFieldKind.Email,
        (_, "number") => PageFieldKind.Number,
        (_, "password") => PageFieldKind.Password,
        _ => PageFieldKind.Text,
    };

    /// <summary>
    /// A label around the control goes before one that points to it by id.
    /// </summary>
    IElement? LabelOf(IElement control) => control.Closest("label") ?? labels[control.Id ?? ""].FirstOrDefault();

    /// <summary>Controls outside every form share one that leads nowhere.</summary>
    PageForm FormOf(IElement control)
    {
        // With a null action, RequestOf gives a request only if the button brings its own address.
        // A real form without a usable action leads back to the page itself.
        if (control.Closest("form") is not { } element) return Known(document.DocumentElement, null);
        return Known(element, element.Address("action", page) ?? page);

        PageForm Known(IElement owner, Uri? action) => forms.TryGetValue(owner, out var known)
            ? known
            : forms[owner] = new(action, posts: owner.Attribute("method").Word() == "post");
    }
}
