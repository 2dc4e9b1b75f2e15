/*
 * Checks pointer input, screen geometry and the opening of addresses on a bare world without
 * content. Input events are queued with `Feed` and take effect in the next `Step`, so the tests
 * read the input state only after stepping.
 */
using System.Numerics;
using Brimvale.Engine.Input;

namespace Brimvale.Engine.Tests.Platform;

public sealed class PlatformTests : IDisposable
{
    readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void AClickWithinOneFrameIsSeenForExactlyOneStep()
    {
        var input = _world.Input;
        input.Feed(InputEvent.Down(new Vector2(5)));
        input.Feed(InputEvent.Up(new Vector2(6)));

        _world.Step();
        // Press and release arrived before the same step, so both are reported although the
        // pointer is no longer down. Without this a quick click would be lost.
        Assert.Equal((true, true, false, new Vector2(6)), (input.WasPressed, input.WasReleased, input.IsPressed, input.PointerPosition));

        _world.Step();
        Assert.Equal((false, false, 0), (input.WasPressed, input.WasReleased, input.Events.Length));
    }

    [Fact]
    public void ASecondFingerDoesNotDisturbTheFirst()
    {
        _world.Input.Feed(InputEvent.Down(new Vector2(5), pointer: 1));
        _world.Input.Feed(InputEvent.Down(new Vector2(90), pointer: 2));
        _world.Input.Feed(InputEvent.Up(new Vector2(90), pointer: 2));

        _world.Step();

        Assert.Equal((true, new Vector2(5)), (_world.Input.IsPressed, _world.Input.PointerPosition));
    }

    [Fact]
    public void AWideWindowKeepsTheColumnAndTheWorldInItsMiddle()
    {
        _world.Screen.Resize(1000, 960);
        _world.Camera.Position = new Vector2(3, 0);

        // A height of 960 is scaled to 1920, a factor of 2, which makes the width 2000. The 1080
        // wide column is centred in it and starts at (2000 - 1080) / 2 = 460.
        Assert.Equal(new Rect(460, 0, 1080, 1920), _world.Screen.Column);
        // The point is 1 right of the camera and 2 above it. The middle of the screen is (1000,
        // 960) and a world unit is 135, which gives 1000 + 135 and 960 - 270, since y grows
        // downwards.
        Assert.Equal(new Vector2(1135, 690), _world.Camera.WorldToScreen(new Vector2(4, 2)));
        Assert.True(Vector2.Distance(new Vector2(4, 2), _world.Camera.ScreenToWorld(new Vector2(1135, 690))) < 1e-4f);
    }

    [Theory]
    [InlineData("https://example.org/news", true)]
    [InlineData("mailto:help@example.org", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("--help", false)]
    public void OnlyWebAndMailAddressesAreOpened(string address, bool opened) => Assert.Equal(opened, _world.Device.OpenAddress(address));
}
