using System.Linq.Expressions;
using System.Reflection;

namespace Game;

/// <summary>
/// Fills the fields of skills, buffs and bullets that are marked with <see cref="ParamAttribute"/> or <see cref="AttrAttribute"/>.
/// </summary>
public static class TableFields
{
    private static readonly Dictionary<Type, Action<object, KestXmlParam, SkillAttr?>> fillers = [];

    /// <summary>
    /// Sets all marked fields, also those of a reused object. The first call for a class must come with a new object, whose values are the
    /// initial ones.
    /// </summary>
    public static void Fill(object target, SkillAttr attr) => FillerOf(target)(target, attr.info, attr);

    /// <summary>Fills the marked fields of an owner that has raw parameters only.</summary>
    public static void Fill(object target, KestXmlParam param) => FillerOf(target)(target, param, null);

    private static Action<object, KestXmlParam, SkillAttr?> FillerOf(object target)
    {
        var type = target.GetType();
        return fillers.TryGetValue(type, out var known) ? known : fillers[type] = Compile(type, target);
    }

    private static Action<object, KestXmlParam, SkillAttr?> Compile(Type type, object fresh)
    {
        var target = Expression.Parameter(typeof(object));
        var param = Expression.Parameter(typeof(KestXmlParam));
        var attr = Expression.Parameter(typeof(SkillAttr));
        var steps = new List<Expression>();
        foreach (var field in FieldsOf(type))
        {
            var initial = Expression.Constant(field.GetValue(fresh), field.FieldType);
            var value = ValueOf(field, initial, param, attr);
            if (value is null) continue;
            if (field.IsInitOnly) throw new InvalidOperationException($"tables set {type.Name}.{field.Name}: it can't be readonly");
            steps.Add(Expression.Assign(Expression.Field(Expression.Convert(target, type), field), value));
        }
        var body = Expression.Block([.. steps, Expression.Empty()]);
        return Expression.Lambda<Action<object, KestXmlParam, SkillAttr?>>(body, target, param, attr).Compile();
    }

    /// <summary>Null for a field that no table sets.</summary>
    private static Expression? ValueOf(FieldInfo field, ConstantExpression initial, ParameterExpression param, ParameterExpression attr)
    {
        if (field.GetCustomAttribute<ParamAttribute>() is { } raw) return Raw(param, raw.name, initial);
        return field.GetCustomAttribute<AttrAttribute>() is { } grown ? Grown(attr, grown, initial) : null;
    }

    /// <summary>The private ones of its bases too, which the class itself doesn't list.</summary>
    private static IEnumerable<FieldInfo> FieldsOf(Type? type) => type is null
        ? []
        : [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly),
            .. FieldsOf(type.BaseType)];

    private static Expression Raw(Expression param, string name, ConstantExpression initial)
    {
        var type = initial.Type;
        var key = Expression.Constant(name);
        if (type.IsEnum) return Expression.Call(param, nameof(KestXmlParam.GetEnum), [type], key, initial);
        var getter = Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => nameof(KestXmlParam.GetInt),
            TypeCode.Single => nameof(KestXmlParam.GetFloat),
            TypeCode.Boolean => nameof(KestXmlParam.GetBool),
            _ => nameof(KestXmlParam.GetStr),
        };
        return Expression.Call(param, getter, null, key, initial);
    }

    private static Expression Grown(Expression attr, AttrAttribute grown, ConstantExpression initial)
    {
        var otherwise = grown.keep ? Expression.Convert(initial, typeof(float)) : (Expression)Expression.Constant(0f);
        var value = Expression.Call(attr, nameof(SkillAttr.Get), null, Expression.Constant(grown.name), otherwise);
        return initial.Type == typeof(int) ? Expression.Call(typeof(Numbers), nameof(Numbers.Truncate), null, value) : value;
    }
}
