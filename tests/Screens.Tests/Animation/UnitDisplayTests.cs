/*
 * Checks how units are shown inside the interface: fading in, freezing, clipping, and coming back
 * after their object was switched off. The constructor makes one canvas, and Add hangs boxes below
 * it. The world's time scale is zero, so whatever moves here must go by real time, as in a paused
 * game. Most checks read the state of the character, others read pixels, and the gallery only
 * draws a picture to look at.
 */
using System.Numerics;
using Brimvale.Common.Units;
using Brimvale.Engine;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Effects;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.Screens.Tests.Animation;

public sealed class UnitDisplayTests : IDisposable
{
    const string Background = "#353892";

    readonly World _world = new() { Camera = { Background = Color.Parse(Background) }, Clock = { TimeScale = 0 } };
    readonly SceneObject _canvas;

    public UnitDisplayTests() => _canvas = _world.CreateObject("canvas").AddComponent<Canvas>().Object;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void AUnitFadesInPlaysBackToIdleAndReturnsWhenEnabledAgain()
    {
        var display = Add(new UIUnitDisplay { Size = new Vector2(400) });
        var shown = display.DisplayUnitAsync(new Unit("nova"), localScale: 1.2f);
        Assert.Equal(0, display.Character.Alpha);
        // Given while the unit is still fading in, and must outlast both the fade and the
        // switching off below.
        display.ScaleUnit(0.5f);
        display.MoveUnit(new Vector2(0, 20));
        _world.RunUntil(shown);
        display.PlayAttackAnimation();
        // Long enough for the attack to end, after which the character must go back to idle
        // without being told.
        _world.Run(1.5f);
        Assert.Equal((1, "idle"), (display.Character.Alpha, display.Character.ClipName));

        display.Object.SetActive(false);
        Assert.False(display.IsUnitDisplayed);
        // Nobody asks for the unit again: the display itself must remember which one it had, and
        // fade it in within the 0.3 seconds that follow.
        display.Object.SetActive(true);
        _world.Run(0.3f);

        var body = display.Character.Transform;
        Assert.Equal(("nova", 1), (display.Drawing, display.Character.Alpha));
        // The scales multiply: 1.2 from the display call times 0.5 from ScaleUnit gives 0.6.
        Assert.Equal((new Vector2(0.6f), new Vector2(0, 20)), (body.LocalScale, body.LocalPosition));
    }

    [Fact]
    public void AFrozenUnitHoldsItsFirstPose()
    {
        var display = Add(new UIUnitDisplay());
        _world.RunUntil(display.DisplayUnitAsync(new Unit("nova"), freezeAnimation: true));
        // Frames have passed while the unit was being shown, yet the clip has not moved.
        Assert.Equal(0, display.Character.Time);

        display.SetAnimationFrozen(false);
        _world.Run(0.5f);

        // Half a second since the thaw, give or take about a frame.
        Assert.Equal(0.5f, display.Character.Time, 0.02f);
    }

    [Fact]
    public void UnitsAndEffectsAreClippedAndFadedWithTheirGroup()
    {
        // Lower than the view of 600 inside it, so that the view reaches 200 units beyond the mask
        // above and below.
        var mask = Add(new Box { Size = new Vector2(600, 200), Clips = true });
        var view = _world.CreateObject("view", mask.Object).AddComponent(new CharacterView { Drawing = "hald", Size = new Vector2(600) });
        _world.Effects.Play("shield", view.Character);
        view.Character.Flash(Color.White, 1);
        var picture = _world.Snap();
        // The middle of the mask, white from the flash. The background's red is only 0x35, about
        // 0.21, and cannot pass for it.
        Assert.True(picture[270, 480].R > 0.9f);
        // 60 pixels below the middle are 120 canvas units: outside the mask, which ends at 100,
        // but inside the view, which goes on to 300.
        picture.Shows(Background, 270, 540);

        mask.Object.AddComponent(new CanvasGroup { Alpha = 0 });

        // The very pixel that was white before: neither the character nor its shield may escape
        // the group's alpha.
        _world.Snap().Shows(Background, 270, 480);
    }

    [Fact]
    public void Gallery()
    {
        var heroes = _world.Characters.Names.Take(18).Concat(["pet-ember", "gnawer", "mound", "belcrow", "stag", "miller"]);
        foreach (var (index, name) in heroes.Index())
        {
            // Four to a row: index 5 is at x = 268 - 490 = -222 and y = 130 - 880 = -750. The 24
            // names fill six rows, the last at -230, just above the displays.
            var at = new Vector2(index % 4 * 268 - 490, index / 4 * 130 - 880);
            Add(new Portrait { Sprite = name, Crop = PortraitCrop.Head, Size = new Vector2(80), At = at });
            Add(new Portrait
            {
                Sprite = name,
                Crop = PortraitCrop.Face,
                Size = new Vector2(80),
                Radius = 20,
                At = at + new Vector2(84, 0)
            });
            Add(new Portrait { Sprite = name, Crop = PortraitCrop.Bust, Size = new Vector2(90, 100), At = at + new Vector2(172, 0) });
        }

        var displays = new[] { "yasuhiro", "nova", "stag", "hald" }.Select((name, index) =>
        {
            var display = Add(new UIUnitDisplay
            {
                Size = new Vector2(400, 340),
                At = new Vector2(index % 2 * 520 - 260, index / 2 * 500 + 140)
            });
            // Nothing waits for the task, and the lines below use the character at once, so the
            // unit has to be there when the call returns.
            display.DisplayUnitAsync(new Unit(name), pedestal: index > 0, showUnitAsync: false);
            return display;
        }).ToList();
        displays[0].PlayEvolveAnimation();
        displays[0].PlayVFX("level-up");
        displays[1].PlayUnlockAnimation();
        displays[2].Character.Look = Look.Locked;
        displays[3].Character.Facing = -1;
        _world.Effects.Play("coin-burst", displays[3].Transform).FlyTo(displays[2].Transform);
        Add(new Box { At = new Vector2(0, 850), Size = Vector2.One }).Object
            .AddComponent(new ParticleEmitter
            {
                Drawings = ["ember"],
                Rate = 40,
                Speed = new Vector2(400, 700),
                Spread = 30,
                EndSize = 0.2f
            });
        // Stops in the middle of the animations, so that the picture catches them, the flying
        // coins and the embers under way.
        _world.Run(0.45f);

        _world.Snap("unit-displays", 1080, 1920);
    }

    T Add<T>(T box) where T : Box => _world.CreateObject("box", _canvas).AddComponent(box);

    /// <summary>
    /// One name serves as id, drawing and display name, so that a test can compare the display's
    /// drawing with the name it gave.
    /// </summary>
    sealed record Unit(string Name) : IDisplayableUnitDefinition
    {
        public string GetDisplayUnitDefinitionId() => Name;
        public string GetDisplayUnitDrawing() => Name;
        public string GetDisplayUnitName() => Name;
    }
}
