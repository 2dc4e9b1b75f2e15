using Brimvale.Common.Heroes;
using Brimvale.Core.Constants;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Units;

/// <summary>Fades the pictures of heroes and units in and out, on real time. A new fade takes over from one that still runs.</summary>
public static class UIUnitsUtilities
{
    public static float ComputeUnitShowDuration(float currentAlpha) => (1 - currentAlpha) * UIUnits.SHOW_DURATION;

    public static float ComputeUnitHideDuration(float currentAlpha) => currentAlpha * UIUnits.HIDE_DURATION;

    /// <summary>Puts a hero's illustration into an image and lets it rise out of the dark. Failures are logged, not thrown.</summary>
    public static Task DisplayHeroIllustrationAsync(Image image, IHeroDefinition heroDefinition, float delay = 0)
    {
        image.Color = Color.Clear;
        return Display(image, heroDefinition, delay, image, () => ShowUnitUI(image));
    }

    /// <summary>The same, but it fades a group in and leaves the image's colour alone.</summary>
    public static Task DisplayHeroIllustrationAsync(
        Image image, IHeroDefinition heroDefinition, CanvasGroup fadingCanvasGroup, float delay = 0)
    {
        fadingCanvasGroup.Alpha = 0;
        return Display(image, heroDefinition, delay, fadingCanvasGroup, () => ShowUnitUI(fadingCanvasGroup));
    }

    public static Task ShowUnitUI(Image image) => Fade(image, image.Color, Color.White, color => image.Color = color);

    public static Task HideUnitUI(Image image) => Fade(image, image.Color, Color.Clear, color => image.Color = color);

    public static Task ShowUnitUI(CanvasGroup group) => Fade(group, group.Alpha, 1, alpha => group.Alpha = alpha);

    public static Task HideUnitUI(CanvasGroup group) => Fade(group, group.Alpha, 0, alpha => group.Alpha = alpha);

    public static Task ShowUnitUI(Character unit) => Fade(unit, unit.Alpha, 1, alpha => unit.Alpha = alpha);

    public static Task HideUnitUI(Character unit) => Fade(unit, unit.Alpha, 0, alpha => unit.Alpha = alpha);

    static async Task Display(Image image, IHeroDefinition hero, float delay, Component faded, Func<Task> show)
    {
        try
        {
            image.World.Tweens.Kill(faded);
            var illustration = image.World.Art.Get(hero.GetIllustration());
            if (delay > 0)
            {
                // When the player flips through heroes, a later request ends this wait, and the earlier picture never comes.
                var isDue = false;
                await image.World.Tweens.Call(delay, () => isDue = true).InRealTime().BoundTo(faded);
                if (!isDue) return;
            }
            image.Sprite = illustration.Address;
            await show();
        }
        catch (Exception failure)
        {
            image.World.Log.Error($"An error occured while displaying hero illustration: {failure}");
        }
    }

    static Task Fade(Component target, float from, float to, Action<float> set) =>
        Fade(target, Color.White.WithAlpha(from), Color.White.WithAlpha(to), color => set(color.A));

    static Task Fade(Component target, Color from, Color to, Action<Color> set)
    {
        var tweens = target.World.Tweens;
        tweens.Kill(target);
        var seconds = to.A > 0 ? ComputeUnitShowDuration(from.A) : ComputeUnitHideDuration(from.A);
        if (seconds > 0) return tweens.Over(seconds, share => set(Color.Lerp(from, to, share))).InRealTime().BoundTo(target).AsTask();
        set(to);
        return Task.CompletedTask;
    }
}
