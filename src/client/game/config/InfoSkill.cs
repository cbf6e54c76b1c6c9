using System.Xml.Serialization;

namespace Game;

/// <summary>A kind of skill.</summary>
[XmlType("Skill")]
public class InfoSkill
{
    private static Dictionary<string, InfoSkill> _dict = [];

    [XmlIgnore] public string name = "";
    [XmlElement("Generic")] public Generic generic = new();
    [XmlElement("Target")] public Target target = new();

    /// <summary>Free values of the skill's class.</summary>
    [XmlElement("Info")] public KestXmlParam info = [];

    /// <summary>By attribute: the value, and what a level and a star add.</summary>
    [XmlElement("AttrBase")] public KestXmlParam attrBase = [];
    [XmlElement("AttrLevelUp")] public KestXmlParam attrLevelUp = [];
    [XmlElement("AttrStarUp")] public KestXmlParam attrStarUp = [];
    [XmlElement("AttrStarLevelFactor")] public KestXmlParam? attrStarLevelFactor;
    [XmlElement("AttrLimit")] public KestXmlParam? attrLimit;

    /// <summary>The attributes that grow with summed values of the unit.</summary>
    [XmlElement("AttrGain")] public KestXmlParam? attrGain;
    [XmlElement("AttrSpecialUp")] public KestXmlParam? attrSpecialUp;
    [XmlElement("GainUnitSummaryAttr")] public GainUnitSummaryAttr[] gainUnitSummaryAttr = [];

    [XmlElement("EffectList")] public InfoEffectList infoEffectList = [];
    [XmlElement("UseCombinList")] public InfoUseCombinList infoUseCombinList = [];

    public bool canLevelUp => attrLevelUp.Count > 0;
    public bool canAttrGain => attrGain?.Count > 0;
    public bool canSpecialUp => attrSpecialUp?.Count > 0;
    public bool isAttack => Has("attack", "isAttack");
    public bool isAttackCount => attrBase.ContainsKey("attackCount");
    public bool isMedic => Has("unitMedic", "isMedic") || Has("shieldMedic", "isMedic") || Has("armorMedic", "isMedic");
    public bool isUnitMedic => Has("unitMedic", "isUnitMedic");
    public bool isShieldMedic => Has("shieldMedic", "isShieldMedic");
    public bool isArmorMedic => Has("armorMedic", "isArmorMedic");
    public bool isDuration => generic.duration > 0;
    public bool isCooldown => generic.cooldown > 0;

    public static bool Init() => Tables.Load(nameof(InfoSkill), () =>
    {
        var loaded = new Dictionary<string, InfoSkill>();
        Tables.LoadFolder<InfoSkill>("Info/Skill", (name, skill) =>
        {
            skill.name = name;
            skill.generic.Check();
            skill.attrGain ??= skill.attrLevelUp;
            loaded.Add(name, skill);
        });
        if (loaded.Count == 0) return false;
        _dict = loaded;
        return true;
    });

    public static bool Has(string name) => _dict.ContainsKey(name);

    public static InfoSkill? Get(string name)
    {
        if (_dict.TryGetValue(name, out var skill)) return skill;
        EngineLog.Error($"Get skill info fail: {name}");
        return null;
    }

    public bool IsCharTarget(string target) => target == name;

    private bool Has(string attribute, string flag) => attrBase.ContainsKey(attribute) || info.ContainsKey(flag);

    public static string Float(float v) => Numbers.Text(Math.Round((double)(v * 100), 4)) + "%";

    /// <summary>A title and a line for each attribute that grows; empty when none does.</summary>
    public string GetSAGainText(bool isAssemblyUnit)
    {
        if (gainUnitSummaryAttr.Length == 0) return "";
        var format = KestLocalization.Get("SkillText", "SAGainFormula");
        var lines =
            from gain in gainUnitSummaryAttr
            let summary = AttributeValueFmt.Highlight2(SummaryText(gain, isAssemblyUnit))
            from attribute in gain.name == "" ? attrGain!.Keys : (IEnumerable<string>)[gain.name]
            select Numbers.Format(format, KestLocalization.GetCore("SkillAttr", attribute), summary, Float(gain.factor));
        return string.Join('\n', [KestLocalization.Get("SkillText", "SAGainTitle"), .. lines]).Trim();
    }

    /// <summary>The summed values with which one attribute grows, such as "Damagex15%+Armourx5%".</summary>
    public string GetSAList(Unit unit, string attrName)
    {
        var pieces = gainUnitSummaryAttr
            .Where(gain => gain.name == "" ? attrGain!.ContainsKey(attrName) : gain.name == attrName)
            .Select(gain => (gain, text: SummaryText(gain, unit is AssembleUnit)))
            .Select(entry =>
                (entry.gain.name == "" ? entry.text : AttributeValueFmt.Highlight2(entry.text)) + "x" + Float(entry.gain.factor));
        return string.Join('+', pieces);
    }

    private static string SummaryText(GainUnitSummaryAttr gain, bool isAssemblyUnit) =>
        KestLocalization.GetCore(isAssemblyUnit ? "UnitSummaryAttr" : "UnitSummaryAttr_Simple", gain.type.ToString());

    /// <summary>How the skill is cast.</summary>
    public class Generic
    {
        /// <summary>The skill's class; "Lua_" before it names a script's.</summary>
        [XmlAttribute("class")] public string clazz = "";

        /// <summary>Unknown leaves it to the class.</summary>
        [XmlAttribute] public SkillMode mode = SkillMode._Unknown;

        [XmlAttribute] public SkillCategory category;
        [XmlAttribute] public float cooldown, minCooldown, duration;
        [XmlAttribute] public bool checkTargetOnCasting;

        /// <summary>Skills with the same word aren't cast together.</summary>
        [XmlAttribute] public string exclusive = "";
        [XmlAttribute] public string icon = "";

        /// <summary>Whether a unit may have the skill several times.</summary>
        [XmlAttribute] public bool allowMulti;

        /// <summary>"true", "false", or empty to leave it to the class.</summary>
        [XmlAttribute] public string forbidAvoid = "", cancelable = "", special = "";

        /// <summary>The cooldown at the beginning of a battle: none below 0, a full one above 1, else this share of it.</summary>
        [XmlAttribute] public float initCD;

        /// <summary>Keeps the cooldowns within the limits of the game.</summary>
        public void Check()
        {
            var limits = ConfigCommon._;
            if (cooldown > 0)
            {
                if (minCooldown <= 0) minCooldown = cooldown * (1 - limits.SkillCooldownPercentReduceMaxLimit * 0.01f);
                minCooldown = MathF.Max(minCooldown, limits.SkillPublicCD);
                cooldown = MathF.Max(cooldown, limits.SkillPublicCD);
            }
            else if (cooldown < 0)
            {
                cooldown = 0;
                minCooldown = 0;
            }
        }
    }

    /// <summary>What the skill is cast at.</summary>
    public class Target
    {
        [XmlAttribute] public SkillTargetType type = SkillTargetType.None;

        /// <summary>The class that finds it; "Lua_" before it names a script's.</summary>
        [XmlAttribute] public string finder = "";

        [XmlAttribute] public bool allowNoTargetCast;
        [XmlAttribute] public float castDistance;

        /// <summary>With 1, what lengthens all attacks lengthens the distance too.</summary>
        [XmlAttribute] public int castDistance2Flag;
        [XmlAttribute] public float castRadius;
    }

    /// <summary>A summed value of the unit with which attributes grow.</summary>
    public class GainUnitSummaryAttr
    {
        [XmlAttribute] public UnitSummaryAttrType type;

        /// <summary>The attribute that grows; empty for all that can.</summary>
        [XmlAttribute] public string name = "";
        [XmlAttribute] public float factor = 1;
    }
}
