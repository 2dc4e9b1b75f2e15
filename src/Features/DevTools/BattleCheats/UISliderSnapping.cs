using System.Globalization;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Cheats.UI;

/// <summary>A slider that rests only on its steps, which are spread evenly along it, and reports the value of the chosen one.</summary>
public sealed class UISliderSnapping : Component
{
    const float Tolerance = 1e-6f;

    Slider slider;
    List<UISliderSnappingStep> steps = [];
    float _lastValue = float.NaN;

    public event Action<float>? OnValueChanged;

    /// <summary>Moves to the step with that value, if there is one.</summary>
    public void SnapToValue(float value)
    {
        var index = steps.FindIndex(step => IsClose(step.Value, value));
        if (index < 0) return;
        _lastValue = steps[index].Value;
        slider.SetQuietly((float)index / (steps.Count - 1));
    }

    protected override void OnCreated()
    {
        slider.Step = 1f / (steps.Count - 1);
        slider.Changed += OnSliderValueChanged;
    }

    void OnSliderValueChanged(float value)
    {
        var chosen = steps[ValueToStepIndex(value)].Value;
        if (IsClose(chosen, _lastValue)) return;
        _lastValue = chosen;
        OnValueChanged?.Invoke(chosen);
    }

    int ValueToStepIndex(float value) => (int)MathF.Round(value * (steps.Count - 1));

    static bool IsClose(float one, float other) => MathF.Abs(one - other) < Tolerance * MathF.Max(MathF.Abs(one), MathF.Abs(other));
}

/// <summary>One place at which a slider rests, and its caption.</summary>
public sealed class UISliderSnappingStep : Component
{
    Text valueText;

    public float Value { get; set; } = 1;

    protected override void OnCreated() => valueText.Value = "x" + Value.ToString(CultureInfo.InvariantCulture);
}
