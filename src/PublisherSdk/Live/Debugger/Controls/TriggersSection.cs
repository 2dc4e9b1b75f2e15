/*
 * Walks the active features and makes a button for each trigger name not met before. The list
 * _triggers remembers the names and, by its count, tells when a line is full.
 */
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Debugger;

/// <summary>One button for each trigger that an active feature listens to, two to a line.</summary>
public sealed class TriggersSection : DebugScreenPart
{
    Template<TriggerButton> _triggerButton;
    Template<Box> _line;
    SceneObject _contentTransform;

    readonly List<string> _triggers = [];
    SceneObject _currentLineTR;

    public void Init(FeatureClient? client)
    {
        if (client is null)
        {
            Screen.ShowTabMessage("Quillmere.OffersManager is null");
            return;
        }
        foreach (var feature in client.GetActiveFeatures())
        {
            // The filter runs as the loop goes, so a name listed twice in one feature is also
            // dropped.
            foreach (var trigger in feature.triggers.Where(trigger => !_triggers.Contains(trigger)))
            {
                // Counts 0, 2 and 4 open a new line; 1 and 3 fill the one that is open.
                if (_triggers.Count % 2 == 0) _currentLineTR = Screen.Make(_line, _contentTransform).Object;
                _triggers.Add(trigger);
                Screen.Make(_triggerButton, _currentLineTR).Init(trigger, client, feature);
            }
        }
    }
}
