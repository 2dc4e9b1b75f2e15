/*
 * Lists a troop's abilities as text lines with alternating shading. Show has the instantiator fit
 * the line views to the number of texts, then fills each by its index and lets them pop one after
 * another.
 */
using System.Numerics;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>What a troop can do, line by line.</summary>
public sealed class UIPantheonUnitDetailsSectionView : Component
{
    SceneObject _linesContainer;
    Template<UIPantheonUnitDetailsLineView> _linePrefab;
    float _linePunchStagger = 0.04f, _linePunchStrength = 0.06f, _linePunchDuration = 0.16f;

    readonly List<UIPantheonUnitDetailsLineView> _lines = [];
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Show(IReadOnlyList<string> lines) =>
        _instantiator.AdjustUIItems(_lines, _linePrefab, _linesContainer, lines.Count, (line, index) =>
        {
            line.Show(lines[index], isOdd: index % 2 == 1);
            // Each line pops 0.04 later than the one above: the first at 0, the third at 2 × 0.04
            // = 0.08. A single line has nothing to ripple against and stays still.
            if (lines.Count > 1) line.Transform.JPunch(new Vector2(_linePunchStrength), _linePunchDuration, index * _linePunchStagger);
        });
}

/// <summary>
/// Holds one text and its background. The background is set on each call, so a view that moves from
/// an odd to an even place loses its shade.
/// </summary>
public sealed class UIPantheonUnitDetailsLineView : Component
{
    Text _lineText;
    SceneObject _oddBackground;

    /// <param name="line">What it says.</param>
    /// <param name="isOdd">Every second line is shaded.</param>
    public void Show(string line, bool isOdd)
    {
        _lineText.Value = line;
        _oddBackground.SetActive(isOdd);
    }
}
