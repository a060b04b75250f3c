using System.Numerics;
using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Desktop.Tests;

public class PhonePlaceTests
{
    [Theory]
    [InlineData(450, 900, 0, 0, 450, 900)]
    [InlineData(1920, 1080, 656, 0, 608, 1080)]
    [InlineData(300, 900, 0, 93, 300, 714)]
    public void The_phone_stands_in_the_middle_and_hears_the_pointer_there(
        int width, int height, int left, int top, int across, int down)
    {
        var phone = PhonePlace.In(width, height);
        Assert.Equal(SKRectI.Create(left, top, across, down), phone.Area);
        Assert.Equal(new Vector2(0, App.Screen.Height), phone.ToScreen(new(left, top)));
        var corner = phone.ToPixel(new(App.Screen.Width, 0));
        Assert.InRange(Vector2.Distance(corner, new(left + across, top + down)), 0, 0.01f);
    }
}
