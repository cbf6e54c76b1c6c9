using System.Xml.Serialization;

namespace Game;

/// <content>The record of one mission.</content>
public partial class QXMissionList
{
    /// <summary>The computer's side of a lane battle, what wins and loses it, and what happens in it.</summary>
    public partial class Mission
    {
        private const int slotCount = 5;

        /// <summary>Also the place in its list.</summary>
        [XmlAttribute] public int id;
        [XmlAttribute] public int faction;

        /// <summary>Of the enemy's units and base; the level of the chosen difficulty.</summary>
        [XmlAttribute] public int star, level;
        [XmlAttribute] public int hardLevel, crazyLevel, starHard;

        /// <summary>The base level that a player should have.</summary>
        [XmlAttribute] public int Recommend;

        /// <summary>0 for normal, 1 for hard, 2 for crazy.</summary>
        [XmlIgnore] public int curDifficult;

        [XmlElement("Quest")] public Quest quest = new();
        [XmlElement("AIPreference")] public AIPreference aiPerference = new();
        [XmlElement("Build")] public Build build = new();
        [XmlElement("BaseInfo")] public QXPlayerBaseInfo baseInfo = new();
        [XmlElement("Turret")] public string turret = "Alien_TurretNormal";

        /// <summary>The skill of the enemy's base; empty for none.</summary>
        [XmlElement("Skill")] public string skill = "BaseLaser";

        /// <summary>Mission events, apart by ";".</summary>
        [XmlElement("Event")] public string eventList = "";

        /// <summary>The enemy's units; slots can be empty.</summary>
        [XmlElement("UnitInfo")] public List<DataGenericUnit> units = [];

        /// <summary>As they were loaded.</summary>
        [XmlIgnore] public int _levelBackup, _starBackup;

        /// <summary>What a generated mission is, such as "Pirate".</summary>
        [XmlIgnore] public string missionSpecialName = "";
        [XmlIgnore] public DefenceTypeLimit defenceTypeLimit;

        /// <summary>Fills up the slots, and gives units and base the level and stars of the mission.</summary>
        public void Check()
        {
            (_levelBackup, _starBackup) = (level, star);
            while (units.Count < slotCount) units.Add(new DataGenericUnit());
            for (var i = 0; i < slotCount; i++)
                units[i] = IsEmpty(units[i]) ? new DataGenericUnit() : new DataGenericUnit(units[i].name, level, star);
            (baseInfo.level, baseInfo.star) = (level, star);
        }

        public static bool IsEmpty(DataGenericUnit slot) => slot.name is "" or "None";

        public bool IsBossMission() => HasBossQuest() || quest.missionMode == "MEBoss";
        public int GetGameTimeInMinute() => HasBossQuest() ? 10 : 8;

        /// <summary>Takes over the level of a difficulty: 0 for normal, 1 for hard, 2 for crazy.</summary>
        public void SetDiffcult(int difficult)
        {
            curDifficult = difficult;
            level = difficult switch
            {
                2 => crazyLevel,
                1 => hardLevel,
                _ => _levelBackup,
            };
            baseInfo.level = level;
            foreach (var unit in units.Take(slotCount))
                if (!IsEmpty(unit)) unit.level = level;
        }

        private bool HasBossQuest() => quest.quest2 == MissionQuestType.EnemyBossKill || quest.quest3 == MissionQuestType.EnemyBossKill;
    }

    /// <summary>What wins a battle and what loses it, each with a number that it needs.</summary>
    public class Quest
    {
        [XmlAttribute] public MissionQuestType quest1 = MissionQuestType.DestroyBase;
        [XmlAttribute] public MissionQuestType quest2 = MissionQuestType.TurretLive;
        [XmlAttribute] public MissionQuestType quest3 = MissionQuestType.WinInTime;
        [XmlAttribute] public int questParam1, questParam2 = 3, questParam3 = 180;

        /// <summary>The key of the mission's help text.</summary>
        [XmlAttribute] public string missionMode = "";
        [XmlAttribute] public int time = 300;
        [XmlAttribute] public MissionLoseQuestType loseQuest1 = MissionLoseQuestType.DestroyBase;
        [XmlAttribute] public MissionLoseQuestType loseQuest2 = MissionLoseQuestType.WinInTime;
        [XmlAttribute] public int loseQuestParam1, loseQuestParam2 = 3;
    }

    /// <summary>How fast the enemy builds.</summary>
    public class Build
    {
        [XmlAttribute] public int initPoint = 6;
        [XmlAttribute] public float pointRecoverSpeed = 0.5f;

        /// <summary>What is left of the speed while a boss is on the field.</summary>
        [XmlAttribute] public float rocoverScaleOnBoss = 0.5f;
    }
}
