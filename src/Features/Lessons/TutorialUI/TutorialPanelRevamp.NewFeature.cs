/*
 * Shows a newly opened feature on the overlay, or only moves its icon to its place. ShowNewFeature
 * fades the screen in and waits for a click, while MoveIcon waits a fixed moment. Both then let
 * FlyIconTo carry the icon to its target, and call the requester back once it has been hidden.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Localization;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Tutorial;

public sealed partial class TutorialPanelRevamp
{
    const float SecondsBeforeIconMoves = 0.3f;

    CanvasGroup NewFeatureGroup;
    StringWithTranslation NewFeatureNameTemplate;
    Text NewFeatureName;
    Image NewFeatureIcon;
    string _newFeatureSound = "";

    IAudioService _audio;
    bool _closeNewFeatureScreen;

    void Initialize(IAudioService audio) => _audio = audio;

    /// <summary>
    /// Only sets the flag: the loop in ShowNewFeature sees it on its next turn and goes on to the
    /// hiding.
    /// </summary>
    void OnNewFeatureScreenClick() => _closeNewFeatureScreen = true;

    IEnumerator ShowNewFeature(NewFeatureData feature)
    {
        NewFeatureName.SetKey(NewFeatureNameTemplate.Key, feature.FeatureName);
        NewFeatureGroup.Object.JShowFadeIn(animationDuration);
        NewFeatureIcon.Sprite = feature.FeatureIcon;
        NewFeatureIcon.Object.JShowFadeIn(animationDuration);
        NewFeatureIcon.Object.JLandInScale(animationDuration, scaleFromMultiplier: 0.4f, Ease.EaseOutBack);
        NewFeatureName.Object.JLandInScale(animationDuration, scaleFromMultiplier: 0.6f, Ease.EaseOutBack);
        _audio.PlaySfx(_newFeatureSound);
        while (!_closeNewFeatureScreen)
        {
            // Tells a BlockInput that runs in another overlay that the player has something to
            // press. It starts its count anew while this frame number is at most one behind, so
            // reading the screen for long does not time the lesson out.
            _utility.LastGuidedFrame = Clock.Frame;
            yield return null;
        }

        // Runs before the fade and the flight, while OnHideAnimationEnd waits until the icon has
        // arrived and is hidden.
        feature.OnHideAnimationStart?.Invoke();
        NewFeatureGroup.Object.JHideFadeOut(animationDuration);
        yield return FlyIconTo(feature.FeatureIconRectTransform);
        feature.OnHideAnimationEnd?.Invoke();
    }

    IEnumerator MoveIcon(IconMovingData icon)
    {
        NewFeatureIcon.Sprite = icon.FeatureIcon;
        NewFeatureIcon.Object.SetActive(true);
        yield return Wait.RealSeconds(SecondsBeforeIconMoves);
        yield return FlyIconTo(icon.FeatureIconRectTransform);
        icon.OnHideAnimationEnd?.Invoke();
    }

    IEnumerator FlyIconTo(Box target)
    {
        var icon = NewFeatureIcon.Transform;
        // Brings tweens that still run to their end, so that a quick click does not leave the
        // landing and the flight pulling at the same scale.
        icon.KillTweens(complete: true);
        yield return icon.ScaleTo(1.2f, animationDuration).InRealTime();
        // Checked after the wait, as the target may have gone while the icon grew. The icon is
        // then only hidden, and the caller still goes on to its end callback.
        if (!target.IsDestroyed)
        {
            var place = target.ScreenRect;
            icon.MoveTo(place.Center, animationDuration / 2).InRealTime();
            icon.RotateLocalTo(target.Transform.Rotation, animationDuration / 2).InRealTime();
            // Shrinks the icon to the target's width: 60 over an icon of 200 gives 0.3. Move, turn
            // and scale start together and last equally long, so waiting for the last one covers
            // all three.
            yield return icon.ScaleTo(place.Width / NewFeatureIcon.Rect.Width, animationDuration / 2).InRealTime();
        }
        NewFeatureIcon.Object.SetActive(false);
    }
}
