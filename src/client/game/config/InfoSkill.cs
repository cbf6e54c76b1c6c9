namespace Game;

/// <summary>A kind of skill.</summary>
public partial class InfoSkill
{
    public string name = "";
    public Generic generic = new();
    public Target target = new();
    public KestXmlParam info = new();

    public bool canLevelUp => throw new NotImplementedException();
    public bool canAttrGain => throw new NotImplementedException();
    public bool canSpecialUp => throw new NotImplementedException();
    public bool isAttack => throw new NotImplementedException();
    public bool isAttackCount => throw new NotImplementedException();
    public bool isMedic => throw new NotImplementedException();
    public bool isUnitMedic => throw new NotImplementedException();
    public bool isShieldMedic => throw new NotImplementedException();
    public bool isArmorMedic => throw new NotImplementedException();
    public bool isDuration => generic.duration > 0;
    public bool isCooldown => generic.cooldown > 0;

    public bool IsCharTarget(string target) => target == name;
    public static InfoSkill? Get(string name) => throw new NotImplementedException();

    /// <summary>How the skill is cast.</summary>
    public partial class Generic
    {
        public string clazz = "";
        public SkillMode mode = SkillMode._Unknown;
        public SkillCategory category;
        public float cooldown;
        public float minCooldown;
        public float duration;
        public bool checkTargetOnCasting;
        public string exclusive = "";
        public string icon = "";
        public bool allowMulti;
        public string forbidAvoid = "";
        public string cancelable = "";
        public string special = "";
        public float initCD;
    }

    /// <summary>What the skill is cast at.</summary>
    public partial class Target
    {
        public SkillTargetType type = SkillTargetType.None;
        public string finder = "";
        public bool allowNoTargetCast;
        public float castDistance;
        public int castDistance2Flag;
        public float castRadius;
    }
}
