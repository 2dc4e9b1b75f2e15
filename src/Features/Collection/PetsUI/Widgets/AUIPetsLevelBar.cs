using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>A level with the way to the next. It is there at once when it is enabled, and glides when the level moves on.</summary>
public abstract class AUIPetsLevelBar : Component
{
    Text _levelText;
    UIProgressBar _slider;
    StringWithTranslation _maxString = "pets.max";

    protected abstract int Level { get; }
    protected abstract bool IsMaxed { get; }
    protected abstract (long Reached, long Required) Progress { get; }

    /// <summary>Starts or stops calling <see cref="UpdateVisuals"/> on the service's changes.</summary>
    protected abstract void Listen(bool listen);

    protected override void OnEnabled()
    {
        Listen(true);
        _slider.Glides = false;
        _levelText.Value = $"{Level}";
        UpdateVisuals();
        _slider.Glides = true;
    }

    protected override void OnDisabled() => Listen(false);

    protected void UpdateVisuals()
    {
        if (_levelText.Value != $"{Level}") _levelText.Transform.Parent.JPunch(new Vector2(0.3f));
        _levelText.Value = $"{Level}";
        if (IsMaxed)
        {
            _slider.Key = _maxString.Key;
            _slider.SetFullBar();
            return;
        }

        _slider.Value = $"{Progress.Reached}/{Progress.Required}";
        _slider.SetProgress(Progress.Reached, Progress.Required);
    }
}
