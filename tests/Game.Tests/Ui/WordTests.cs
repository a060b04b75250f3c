using System.Reflection;
using System.Runtime.CompilerServices;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class WordTests
{
    // The nearer namespace wins without a warning, so a second word of one name can take the calls of the first.
    [Fact]
    public void No_two_classes_give_one_type_a_word_of_the_same_name()
    {
        const BindingFlags own = BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly;
        var clashes = new[] { typeof(Node), typeof(Placing), typeof(GalleryList) }
            .SelectMany(known => known.Assembly.GetTypes())
            .SelectMany(type => type.GetMethods(own))
            .Where(word => word.IsDefined(typeof(ExtensionAttribute)))
            .GroupBy(word => $"{word.GetParameters()[0].ParameterType.Name}.{word.Name}")
            .Where(words => words.DistinctBy(word => word.DeclaringType).Count() > 1);
        Assert.Empty(clashes.Select(words => words.Key));
    }
}
