// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { CommonSaveData } from '../../framework/start/CommonSaveData';
import { ConfigManager } from '../../framework/start/ConfigManager';
import { ERiskType, ETaskType } from '../data/enums';
import { GameData } from '../data/GameData';
import { SaveData } from '../data/SaveData';
import * as tables from '../data/tables';
import { EEventScene } from '../events/EEventScene';
import { MesManager } from '../events/MesManager';
import { LevelProxy } from './LevelProxy';
import { OtherProxy } from './OtherProxy';
import { unlockTask, winTask } from './progress';
import { RiskManager } from './RiskManager';
import { RiskVo } from './RiskVo';
import { TaskManager } from './TaskManager';

const bus = MesManager.instance;
const heard: string[] = [];

/** The game's own tables. */
beforeAll(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  for (const table of Object.values(tables)) ConfigManager.AddConfig(table);
  ConfigManager.fill((path) =>
    JSON.parse(readFileSync(`games/action/content/tables/${path.split('/').at(-1)}`, 'utf8')),
  );
  for (const event of [EEventScene.TaskFinish, EEventScene.RiskLvAdd, EEventScene.RiskIntegralChange])
    bus.on3d(event, heard, () => heard.push(event));
});
beforeEach(() => {
  heard.length = 0;
  LevelProxy.instance.setNowLevelId(1);
});

it('counts the deeds of the running task, once each', () => {
  LevelProxy.instance.setNowLevelId(2);
  const task = LevelProxy.instance.nowLevelVo().taskVo!;
  for (let start = 0; start < 2; start++) {
    task.reset();
    TaskManager.instance.startTask(task);
  }
  bus.event3d(EEventScene.TaskChange, ETaskType.killTenTree);
  for (let i = 1; i < task.taskTimes; i++) bus.event3d(EEventScene.TaskChange, task.taskConfig.taskType);
  expect([task.pro, heard]).toEqual([task.taskTimes - 1, []]);
  bus.event3d(EEventScene.TaskChange, task.taskConfig.taskType);
  expect(heard).toEqual([EEventScene.TaskFinish]);
  TaskManager.instance.resetTask();
  bus.event3d(EEventScene.TaskChange, task.taskConfig.taskType);
  expect(task.pro).toBe(task.taskTimes);
});

it('goes from level to level and ends at the last', () => {
  const proxy = LevelProxy.instance;
  const last = Math.max(...tables.LevelConfig.dataList.map(({ id }) => id));
  LevelProxy.instance.setNowLevelId(last - 1);
  expect(proxy.nextLevelId()).toBe(last);
  LevelProxy.instance.setNowLevelId(last);
  expect(proxy.nextLevelId()).toBe(last);
  expect(proxy.levelVoById(last)).toBe(proxy.nowLevelVo());
  expect(proxy.taskLvs).not.toContain(tables.LevelConfig.data[1]);
});

it('raises the wanted level by one a deed and keeps what was too much', () => {
  const risk = RiskManager.instance;
  risk.setRiskLv(1);
  const need = risk.nowRiskVo!.riskData.needIntegral;
  risk.addIntegral(need - 1);
  risk.addIntegral(4);
  expect(heard).toEqual([
    EEventScene.RiskIntegralChange,
    EEventScene.RiskLvAdd,
    EEventScene.RiskIntegralChange,
  ]);
  expect([risk.nowIntegral, risk.getNowRiskType()]).toEqual([3, ERiskType.B]);
  expect(risk.lastRiskVo).toBe(OtherProxy.instance.riskVos[1]);
});

it('leaves the first levels in peace, and has nothing above the last star', () => {
  const risk = RiskManager.instance;
  LevelProxy.instance.setNowLevelId(3);
  risk.setRiskLv(1);
  risk.addIntegral(1000);
  expect([risk.nowIntegral, heard]).toEqual([0, []]);
  LevelProxy.instance.setNowLevelId(5);
  for (let star = 0; star < 5; star++) risk.addIntegral(1000);
  risk.addIntegral(1000);
  expect([risk.getNowPro(), risk.getNowRiskType()]).toEqual([undefined, undefined]);
});

it('sends police by rising number, each with a record of its own', () => {
  const { riskData } = new RiskVo(1);
  tables.RiskConfig.data[99] = { ...riskData, id: 99, monsters: '{"3":2,"1":1,"2":0}' };
  const risk = new RiskVo(99);
  expect(risk.monsterVos.map(({ monsterConfig }) => monsterConfig.id)).toEqual([1, 3, 3]);
  expect(risk.monsterRes).toHaveLength(2);
  expect(risk.monsterVos[1]).not.toBe(risk.monsterVos[2]);
});

it('keeps its level when another page saves a different one', () => {
  LevelProxy.instance.setNowLevelId(5);
  expect(CommonSaveData.instance.levelId).toBe(5);
  CommonSaveData.instance.levelId = 2;
  RiskManager.instance.setRiskLv(1);
  RiskManager.instance.addIntegral(1);
  expect([LevelProxy.instance.nowLevelId(), RiskManager.instance.nowIntegral]).toEqual([5, 1]);
});

it('opens one more task for each first win, and never lowers the progress', () => {
  const data = Object.assign(GameData.instance, new SaveData());
  const state = () => [Object.keys(data.taskDic).join(), data.taskPro, data.wonTasks, data.lockBreak];
  unlockTask(5);
  winTask(5);
  winTask(5);
  expect(state()).toEqual(['1,2,5', 5, [5], true]);
  winTask(2);
  expect(state()).toEqual(['1,2,3,5', 5, [5, 2], false]);
});
