using System.Globalization;

namespace LudoMivel.Game.Tests.CoreArea;

public class ReplyTextTests
{
    [Theory]
    [InlineData("""{"balance":1250.5,"coins":300}""", "1250.5")]
    [InlineData("""{"wallet":{"Balance" : "1,250,000.50"}}""", "1250000.50")]
    [InlineData("""{"balance":"soon","coins":"-7"}""", "-7")]
    [InlineData("""{"balance":null}""", null)]
    [InlineData("""{"balance":"12""", "12")]
    public void An_amount_is_read_whole_however_it_is_written(string reply, string? amount) =>
        Assert.Equal(amount, ReplyText.FirstNumber(reply, "balance", "coins")?.ToString(CultureInfo.InvariantCulture));
}
