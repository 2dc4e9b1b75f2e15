/*
 * Turns the text of an attribute into a ValueSource, a function that later takes its value from
 * the context of one instance. Reference handles fields that take an object, component or
 * template, and Handler those that take a delegate. Both look up drafts and report mistakes before
 * any instance exists; what they return mostly just reads context.Slots at the index that the
 * slots dictionary gives for a draft. They also set NeedsWholeInstance, so read it only after the
 * call.
 */
using System.Linq.Expressions;
using System.Reflection;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>Resolves the <c>#id</c> references and handler names in one attribute of one object.</summary>
sealed class TemplateReferences(ContentCatalog catalog, Dictionary<Draft, int> slots, ObjectDraft owner, IdScope scope)
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Whether the value can be made only when all objects of the instance exist.</summary>
    public bool NeedsWholeInstance { get; private set; }

    public ValueSource Reference(Type type, DataNode node)
    {
        // The first character is dropped unseen, so the text must start with '#': "#door" looks up
        // "door".
        var target = Find(node.Text![1..], node);
        // A template field gets the template itself, the same one for all instances. No slot is
        // read, so NeedsWholeInstance stays unset on this path.
        if (type.IsAssignableTo(typeof(Template)))
        {
            var inline = (target as InlineTemplateDraft)?.Template
                ?? throw node.Error($"'{node.Text}' must be a <Template> to fill '{node.Name}'");
            // For a generic field type, As also queues the expected component in the catalog, to
            // be checked later.
            var template = inline.As(type, node, catalog);
            return _ => template;
        }
        if (!slots.TryGetValue(target, out var slot))
        {
            throw node.Error($"'{node.Text}' is removed, or a <Template> where '{node.Name}' takes an object");
        }

        NeedsWholeInstance = true;
        if (target is ComponentDraft component)
        {
            if (component.Type.IsAssignableTo(type)) return context => context.Slots[slot];
            throw node.Error($"'{node.Text}' is a {component.Type.ReadableName()}, not the {type.ReadableName()} that '{node.Name}' takes");
        }
        if (type == typeof(SceneObject)) return context => context.Slots[slot];
        if (type == typeof(Transform)) return context => ((SceneObject)context.Slots[slot]).Transform;

        // Naming an object where a component is wanted picks the first of its components that fits
        // the type, so their order decides between two that do.
        var match = ((ObjectDraft)target).Components.Find(candidate => candidate.Type.IsAssignableTo(type))
            ?? throw node.Error($"'{node.Text}' has no {type.ReadableName()} to fill '{node.Name}'");
        slot = slots[match];
        return context => context.Slots[slot];
    }

    /// <summary>"Method" is looked for on this object and then upwards, "#id.Method" on that object alone.</summary>
    public ValueSource Handler(Type delegateType, DataNode node)
    {
        NeedsWholeInstance = true;
        var name = node.Text!;
        var candidates = Enclosing(owner);
        // Only a text with exactly one dot splits: "#shop.Close" gives the id "#shop" and the
        // method "Close". With no dot or two, the whole text is sought as a method name on the
        // enclosing components.
        if (name.StartsWith('#') && name.Split('.') is [var id, var named])
        {
            name = named;
            var target = Find(id[1..], node);
            // An object offers all its components, a component only itself. Any other draft leaves
            // the list empty, which ends in the error at the bottom.
            candidates = (target as ObjectDraft)?.Components ?? [.. new[] { target }.OfType<ComponentDraft>()];
        }
        var given = delegateType.GetMethod("Invoke")!.GetParameters().Select(parameter => parameter.ParameterType).ToArray();
        foreach (var component in candidates)
        {
            var methods = Methods(component.Type).Where(method => method.Name == name).ToList();
            // The nearest component with a method of that name settles the search. If its
            // parameters don't fit, that is an error, even if a component further up has a fitting
            // one.
            if (methods.Count == 0) continue;
            // The types must be equal, not just assignable. For an Action<int>, Close(int) wins
            // over Close(), and Close(object) is refused.
            var method = methods.Find(m => Parameters(m).SequenceEqual(given)) ?? methods.Find(m => m.GetParameters().Length == 0)
                ?? throw node.Error(
                    $"{component.Type.Name}.{name} must take ({string.Join(", ", given.Select(type => type.Name))}) or nothing");
            return Bind(Binder(delegateType, given, method), component, node);
        }
        var known = candidates.SelectMany(component => Methods(component.Type)).Select(method => method.Name);
        throw node.Error($"no enclosing component has the method '{name}'{Spelling.Hint(name, known)}");
    }

    ValueSource Bind(Func<object, Delegate> binder, ComponentDraft component, DataNode node)
    {
        if (slots.TryGetValue(component, out var slot)) return context => binder(context.Slots[slot]);

        // A row of an inline template calls the panel around it, which is known only once the row has a parent.
        var type = component.Type;
        // The walk starts above slot 0, so the instance must already have its parent when this
        // runs; Instantiator creates the root under its parent before filling it.
        return context =>
        {
            for (var above = ((SceneObject)context.Slots[0]).Parent; above != null; above = above.Parent)
            {
                if (above.Components.FirstOrDefault(type.IsInstanceOfType) is { } found) return binder(found);
            }
            throw node.Error($"'{node.Text}' needs the instance to be made under its {type.ReadableName()}");
        };
    }

    static Func<object, Delegate> Binder(Type delegateType, Type[] given, MethodInfo method)
    {
        // Handler passes only methods that take exactly the given types or nothing, so equal
        // counts mean equal types and a direct delegate fits.
        if (method.ReturnType == typeof(void) && method.GetParameters().Length == given.Length)
        {
            return target => method.CreateDelegate(delegateType, target);
        }
        // Other methods need an adapter that drops surplus arguments and the result. For an
        // Action<int> and "Task Open()", it is target => number => LogFailure(target.Open(), ...).
        // It is compiled once here and then reused for each target.
        var target = Expression.Parameter(typeof(object));
        var parameters = Array.ConvertAll(given, Expression.Parameter);
        var call = Expression.Call(
            Expression.Convert(target, method.DeclaringType!), method, parameters.Take(method.GetParameters().Length));
        if (method.ReturnType.IsAssignableTo(typeof(Task)))
        {
            call = Expression.Call(typeof(TaskFailures), nameof(TaskFailures.LogFailure), null, call, Expression.Constant(""));
        }
        return Expression.Lambda<Func<object, Delegate>>(Expression.Lambda(delegateType, call, parameters), target).Compile();
    }

    Draft Find(string id, DataNode node) => scope.Find(id) ?? throw node.Error($"there is no id '{id}'{Spelling.Hint(id, scope.Ids.Keys)}");

    static IEnumerable<ComponentDraft> Enclosing(ObjectDraft? draft) =>
        draft == null ? [] : draft.Components.Concat(Enclosing(draft.Parent));

    /// <summary>
    /// Reflection hides the private methods of base classes from a derived type, so each level is
    /// asked for its own. Derived classes come first, which puts an override ahead of what it
    /// overrides.
    /// </summary>
    static IEnumerable<MethodInfo> Methods(Type? type) => type == null ? [] : type.GetMethods(Declared).Concat(Methods(type.BaseType));

    static IEnumerable<Type> Parameters(MethodInfo method) => method.GetParameters().Select(parameter => parameter.ParameterType);
}
