/*
 * Announce queues the features, shows the first and schedules the button. Each click then fades
 * the current visual out and reveals the next, or closes the panel once the queue is empty.
 * Subclasses choose the visual through VisualOf and start the sequence by calling Announce.
 */
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PlayerLevel;

/// <summary>Announces features one after the other, a click for each. The button comes late, so that nobody clicks the news away.</summary>
public abstract class AFeatureUnlockPanel<T> : UIPanel<T> where T : UIPanelData
{
    const float SecondsBeforeTheButton = 2, FadeSeconds = 0.3f;

    readonly Queue<IFeatureUnlockData> _featuresToDisplay = [];
    SceneObject _newFeatureParent, _okButton;
    CanvasGroup _newFeatureCanvas;
    Template _plainVisual;
    IInstantiator _instantiator;
    FeatureUnlockVisualRewardInfos _featureRewardInfosBinder;
    SceneObject? _visual;
    Tween? _fade;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    protected abstract Template? VisualOf(IFeatureUnlockData feature);

    protected void Announce(IEnumerable<IFeatureUnlockData> features, IReadOnlyList<IRewardInfo> rewards)
    {
        // Must exist before the first Reveal, which passes it on. All features of one announcement
        // share it.
        _featureRewardInfosBinder = new FeatureUnlockVisualRewardInfos(rewards);
        foreach (var feature in features) _featuresToDisplay.Enqueue(feature);

        _okButton.SetActive(false);
        // Runs in real time, so a changed game speed does not stretch the wait, and is bound to
        // the panel.
        World.Tweens.Call(SecondsBeforeTheButton, () => _okButton.JShowScalePop()).InRealTime().BoundTo(this);
        // With no features the area is hidden, and the first click closes the panel.
        _newFeatureParent.SetActive(_featuresToDisplay.Count > 0);
        if (_featuresToDisplay.TryDequeue(out var first)) Reveal(first);
    }

    protected void BUTTON_Ok()
    {
        if (!IsOpened()) return;

        // Finishes a fade-out that is still running, so its feature is revealed before the next
        // one leaves the queue and a quick click skips none.
        _fade?.Complete();
        if (!_featuresToDisplay.TryDequeue(out var next))
        {
            Close();
            return;
        }

        // Stops the fade-in that Reveal started, which _fade does not track; otherwise two fades
        // would work on the same canvas.
        World.Tweens.Kill(_newFeatureCanvas);
        _fade = _newFeatureCanvas.FadeTo(0, FadeSeconds).OnComplete(() => Reveal(next));
    }

    void Reveal(IFeatureUnlockData feature)
    {
        // The old visual goes here rather than on the click, so that it stays in place while it
        // fades out.
        _visual?.Destroy();
        // A feature without a visual of its own gets the plain one.
        _visual = _instantiator.Instantiate(VisualOf(feature) ?? _plainVisual, _newFeatureCanvas.Object);
        _visual.GetComponentInChildren<UIFeatureUnlockVisual>()?.Show(feature);
        // Inactive children are included, so parts that are switched on later have their rewards
        // too.
        foreach (var receiver in _visual.GetComponentsInChildren<IFeatureUnlockVisualRewardInfosReceiver>(includeInactive: true))
        {
            receiver.SetRewardInfos(_featureRewardInfosBinder);
        }

        _newFeatureCanvas.Fade(0, 1, FadeSeconds);
    }
}
